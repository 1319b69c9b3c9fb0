import { memo } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, heightRatio, shadows, spacing } from '@/theme';
import { hexToRgba } from '@/utils/colors';

import { DriverStateIcon } from '../DriverStateIcon';

type Props = {
  registration: string;
  driver: string;
  state?: string | number | null;
  hasIssues: boolean;
  /** The vehicle's issues are being loaded. */
  isLoading: boolean;
};

/** A vehicle on the map. */
export const VehicleMarker = memo(function VehicleMarker(props: Props) {
  const { registration, driver, state, hasIssues, isLoading } = props;
  const tint = hasIssues ? issuesTint : colors.appGreen;
  return (
    <View style={styles.marker}>
      <View style={[styles.label, { borderColor: hexToRgba(tint, 0.3) }]}>
        <View style={[styles.names, { backgroundColor: tint }]}>
          <ThemedText color={colors.white} fontFamily={fonts.ltHeavy} fontSize="tiny" textAlign="center">
            {registration}
          </ThemedText>
          <ThemedText color={colors.white} fontSize={9} textAlign="center">
            {driver}
          </ThemedText>
        </View>
      </View>
      {hasIssues && (
        <View style={styles.badge}>
          {isLoading ? (
            <ActivityIndicator size={badgeSide * 0.7} color={colors.white} />
          ) : (
            <ThemedText color={colors.white} fontFamily={fonts.ltbold} fontSize="tiny">
              !
            </ThemedText>
          )}
        </View>
      )}
      <DriverStateIcon state={state} size={7} vehicleSize={5} />
    </View>
  );
});

/** For places where many vehicles stand close together: only shows what the driver is doing. */
export const SmallVehicleMarker = memo(function SmallVehicleMarker({
  state,
  hasIssues,
  isLoading,
}: Omit<Props, 'registration' | 'driver'>) {
  return (
    <View style={[styles.small, hasIssues && styles.smallWithIssues]}>
      {isLoading ? <ActivityIndicator color={issuesTint} /> : <DriverStateIcon state={state} size={5} />}
    </View>
  );
});

const badgeSide = heightRatio(2);
/** Dark enough for small white letters. */
const issuesTint = '#D8001A';

const styles = StyleSheet.create({
  marker: {
    alignItems: 'center',
    gap: 2,
    // Room for the badge: Android takes a picture of the marker, and cuts off what reaches over its edge.
    paddingTop: badgeSide / 3,
    paddingHorizontal: badgeSide / 3,
  },
  label: {
    ...shadows[2],
    padding: 2,
    borderWidth: 1,
    borderRadius: 12,
    backgroundColor: colors.white,
  },
  names: { minWidth: 64, paddingHorizontal: spacing(2), paddingVertical: spacing(0.75), borderRadius: 9 },
  small: { ...shadows[2], borderRadius: 100, backgroundColor: colors.white },
  smallWithIssues: { borderWidth: 2, borderColor: issuesTint },
  badge: {
    // Android draws what casts a shadow above all else: higher than the label, the badge stays in sight.
    elevation: 5,
    position: 'absolute',
    top: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    width: badgeSide,
    height: badgeSide,
    borderRadius: badgeSide / 2,
    borderWidth: 1,
    borderColor: colors.white,
    backgroundColor: colors.red,
  },
});
