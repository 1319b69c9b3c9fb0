import { memo } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/atoms/ThemedText';
import { colors, heightRatio, shadows, spacing } from '@/theme';
import { hexToRgba } from '@/utils/colors';

import { DriverStateIcon } from '../DriverStateIcon';

type Props = {
  registration: string;
  driver: string;
  state?: string | null;
  hasIssues: boolean;
  /** Its issues are being asked for. */
  isLoading: boolean;
};

/** A vehicle on the map. */
export const VehicleMarker = memo(function VehicleMarker(props: Props) {
  const { registration, driver, state, hasIssues, isLoading } = props;
  const look = hasIssues ? looks.withIssues : looks.well;
  return (
    <View style={styles.marker}>
      <View style={[styles.label, look.label]}>
        <View style={[styles.tint, look.tint]} />
        <ThemedText color={colors.white} fontSize={11} fontWeight="600" textAlign="center">
          {registration}
        </ThemedText>
        <ThemedText color={colors.white} fontSize={9} fontWeight="500" textAlign="center">
          {driver}
        </ThemedText>
      </View>
      {hasIssues && (
        <View style={styles.badge}>
          {isLoading ? (
            <ActivityIndicator size={badgeSide * 0.7} color={colors.white} />
          ) : (
            <ThemedText color={colors.white} fontSize={11} fontWeight="700">
              !
            </ThemedText>
          )}
        </View>
      )}
      <DriverStateIcon state={state} size={7} vehicleSize={5} />
    </View>
  );
});

const badgeSide = heightRatio(2);

const lookOf = (tint: string) => ({
  label: { borderColor: hexToRgba(tint, 0.3) },
  tint: { backgroundColor: hexToRgba(tint, 0.8) },
});
const looks = { well: lookOf(colors.appGreen), withIssues: lookOf('#ff0019') };

const styles = StyleSheet.create({
  marker: { alignItems: 'center', gap: 2, paddingTop: badgeSide / 3 },
  label: {
    ...shadows[2],
    minWidth: 64,
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(1),
    borderWidth: 1,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: colors.black,
  },
  tint: StyleSheet.absoluteFill,
  badge: {
    position: 'absolute',
    top: 0,
    right: -badgeSide / 3,
    alignItems: 'center',
    justifyContent: 'center',
    width: badgeSide,
    height: badgeSide,
    borderRadius: badgeSide / 2,
    backgroundColor: '#FF0000',
  },
});
