import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { sidebarIcons } from '@/assets/sidebarIcons';
import { RatioImage } from '@/components/media/RatioImage';
import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { isRouteBuilt, navigate, screens } from '@/navigation';
import type { VehicleWithMapData } from '@/records/vehicle';
import { colors, fonts, heightRatio, hitSlop, plateSize, radius, spacing, widthRatio } from '@/theme';

import { DriverStateIcon } from '../DriverStateIcon';

type Props = { vehicle: VehicleWithMapData; hasVideoMonitoring: boolean };

/** A vehicle in the list, with its driver and fuel. */
export const AssetRow = memo(function AssetRow({ vehicle, hasVideoMonitoring }: Props) {
  const { vehicle_number, device_id, last_location } = vehicle;
  const { tacho_driver1_name: name, tacho_driver1_surname: surname } = last_location ?? {};
  const fuelLevel = Number(last_location?.tacho_fuel_level);

  return (
    <View style={styles.row}>
      <Touchable
        style={styles.vehicle}
        onPress={() => navigate(screens.main.assetDetailModal, { item: vehicle })}
      >
        <DriverStateIcon state={last_location?.tacho_driver1_working_state} size={9} />
        <View style={styles.names}>
          <ThemedText
            color={colors.primary}
            fontFamily={fonts.ltbold}
            fontSize={plateSize(vehicle_number)}
            numberOfLines={1}
          >
            {vehicle_number}
          </ThemedText>
          {name && surname && (
            <ThemedText color={colors.primary} fontSize="tiny" numberOfLines={1}>
              {`${name} ${surname}`}
            </ThemedText>
          )}
        </View>
        {fuelLevel > 0 && (
          <View style={styles.fuel}>
            <ThemedText color={colors.primary} fontSize="small">
              Fuel Level
            </ThemedText>
            <ThemedText color={colors.primary} fontFamily={fonts.ltHeavy} fontSize="small">
              {`${last_location?.tacho_fuel_level}%`}
            </ThemedText>
          </View>
        )}
      </Touchable>
      {device_id && hasVideoMonitoring && isRouteBuilt(screens.videoListingForMonitor) && (
        <Touchable
          accessibilityLabel={`Video monitoring of ${vehicle_number}`}
          hitSlop={hitSlop}
          style={styles.video}
          onPress={() => navigate(screens.videoListingForMonitor, { dId: device_id, vNo: vehicle_number })}
        >
          <RatioImage source={sidebarIcons.videoMonitoring} w={5} h={5} tintColor={colors.primary} />
        </Touchable>
      )}
    </View>
  );
}, isSameRow);

/** Whether two records look the same: a refresh replaces all of them, though most haven't changed. */
function isSameRow(before: Props, after: Props): boolean {
  return (
    before.hasVideoMonitoring === after.hasVideoMonitoring &&
    (before.vehicle === after.vehicle || JSON.stringify(before.vehicle) === JSON.stringify(after.vehicle))
  );
}

const gap = heightRatio(2);
const height = heightRatio(9);

/** Height of a row with its gap. */
export const assetRowPitch = height + gap;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    width: widthRatio(90),
    height,
    marginBottom: gap,
    borderRadius: radius.panel,
    backgroundColor: colors.gray,
  },
  vehicle: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(3),
    height: '100%',
    paddingHorizontal: spacing(4),
  },
  names: { flex: 1 },
  fuel: { alignItems: 'center' },
  video: {
    marginRight: spacing(4),
    padding: spacing(2),
    borderWidth: 1,
    borderColor: colors.borderGrey,
    borderRadius: radius.field,
  },
});
