import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { useAppSelector } from '@/store/hooks';
import { colors, fonts, spacing } from '@/theme';

/** Shows the vehicle on every step before the questions, so that a wrong one is noticed in time. */
export function ChosenVehicle() {
  const plate = useAppSelector(state => state.vehicleChecks.selectedVehicleNumber);
  if (!plate) return null;
  return (
    <View style={styles.plate}>
      <ThemedText fontFamily={fonts.ltbold} fontSize="heading">
        {plate}
      </ThemedText>
    </View>
  );
}

const styles = StyleSheet.create({
  plate: {
    alignSelf: 'center',
    paddingHorizontal: spacing(4),
    paddingVertical: spacing(0.5),
    borderWidth: 1.5,
    borderColor: colors.darkCharcol,
    borderRadius: 6,
    backgroundColor: colors.white,
  },
});
