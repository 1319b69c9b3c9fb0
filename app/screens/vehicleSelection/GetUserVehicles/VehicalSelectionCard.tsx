import { StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { DocumentIcon } from '@/components/icons';
import { RatioImage } from '@/components/media/RatioImage';
import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { TyreWheelManagementType } from '@/constants/screenTypes';
import { isRouteBuilt, navigate, screens, type VehicleRoad } from '@/navigation';
import { vehiclesManagementService } from '@/services/vehiclesManagementService';
import type { VehicleRecord } from '@/records/vehicle';
import { colors, fonts, globalStyles, plateSize, radius, shadows, spacing, widthRatio } from '@/theme';
import { quietly } from '@/utils/quietly';

import { HighlightedText } from './HighlightedText';
import { openVehicle } from './openVehicle';

/** With this gap, two cards are as wide as the search field above. */
export const gridGap = widthRatio(10 / 3);
export const widthOfCard = (widthRatio(90) - gridGap) / 2;

/** All cards of a grid have the same height, so that the list knows the place of each without drawing it. */
export const heightOfCard = (road: VehicleRoad) =>
  widthRatio(road === TyreWheelManagementType.Vehicle ? 47 : 39);

type Props = { item: VehicleRecord; screenType: VehicleRoad; searchText: string };

/** A vehicle in the grid. */
export function VehicalSelectionCard({ item, screenType, searchText }: Props) {
  const hasFreshTyres = screenType === TyreWheelManagementType.Vehicle && item.wheel_reading;

  function onSelectSingleVehicle() {
    openVehicle(item, screenType);
    // Somebody else may have driven the vehicle since the list was loaded.
    void quietly(
      vehiclesManagementService.getVehicleLastOdometerReading(item.id),
      'The last odometer reading could not be loaded.',
    );
  }

  return (
    <View style={[styles.card, { height: heightOfCard(screenType) }, hasFreshTyres && styles.freshCard]}>
      <Touchable
        accessibilityLabel={item.vehicle_number}
        onPress={onSelectSingleVehicle}
        style={styles.vehicle}
      >
        <RatioImage source={images.opacityTrailer} resizeMode="contain" w={29} h={17} />
        <View style={styles.plate}>
          <HighlightedText
            text={item.vehicle_number}
            searchText={searchText}
            fontFamily={fonts.ltbold}
            fontSize={plateSize(item.vehicle_number)}
            numberOfLines={1}
          />
        </View>
        {hasFreshTyres && (
          <ThemedText color={colors.lightGreen} fontSize="tiny" textAlign="center">
            Updated tyres reports within last 7 days
          </ThemedText>
        )}
      </Touchable>
      {isRouteBuilt(screens.documentCenter) && (
        <Touchable
          accessibilityLabel={`Documents of ${item.vehicle_number}`}
          onPress={() =>
            navigate(screens.documentCenter, {
              vehicleId: String(item.id),
              vehicleNumber: item.vehicle_number,
            })
          }
          style={styles.documents}
        >
          <DocumentIcon width={6} height={6} />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...shadows[3],
    width: widthOfCard,
    borderRadius: radius.panel,
    backgroundColor: colors.white,
  },
  freshCard: { backgroundColor: '#E3F3EA' },
  vehicle: {
    flex: 1,
    alignItems: 'center',
    gap: spacing(1.5),
    // Room for the button in the corner that opens the documents.
    paddingTop: widthRatio(8.5),
    paddingHorizontal: spacing(3),
  },
  plate: {
    alignItems: 'center',
    alignSelf: 'stretch',
    paddingVertical: spacing(0.5),
    borderWidth: 1.5,
    borderColor: colors.darkCharcol,
    borderRadius: 6,
    backgroundColor: colors.white,
  },
  documents: { ...globalStyles.iconButton, position: 'absolute', top: 0, right: 0 },
});
