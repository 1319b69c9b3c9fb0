import { StyleSheet, View, type ImageSourcePropType } from 'react-native';

import { images } from '@/assets/images';
import { RatioImage } from '@/components/media/RatioImage';
import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { ScreenTypes, TyreWheelManagementType } from '@/constants/screenTypes';
import { navigate, screens } from '@/navigation';
import { colors, fonts, radius, shadows, spacing, widthRatio } from '@/theme';

/** The names of each kind of reading, and the parameter that tells the next screen which one it is. */
const readings = {
  tyre: {
    title: 'Report Type',
    type: TyreWheelManagementType.Vehicle,
    screenType: ScreenTypes.TyreWheel,
  },
  torque: {
    title: 'Torque Type',
    type: TyreWheelManagementType.VehicleTorque,
    screenType: ScreenTypes.Torque,
  },
} as const;

/** Begins a reading: asks whether it is for a vehicle or a trailer. */
export function ReadingEntry({ of }: { of: keyof typeof readings }) {
  const { title, type, screenType } = readings[of];
  const params = { type, screenType, isHideAdd: true };
  return (
    <HeaderWithTitleLayout title={title}>
      <View style={styles.page}>
        <Tile
          name="Vehicle"
          picture={images.dashboard.trailer}
          color={colors.lightGreen}
          onPress={() => navigate(screens.getUserVehicles, params)}
        />
        <Tile
          name="Trailer"
          picture={images.vehicleSelection.trailer}
          color={colors.primary}
          onPress={() => navigate(screens.selectTrailerScreen, params)}
        />
      </View>
    </HeaderWithTitleLayout>
  );
}

type TileProps = { name: string; picture: ImageSourcePropType; color: string; onPress: () => void };

const Tile = ({ name, picture, color, onPress }: TileProps) => (
  <Touchable accessibilityLabel={name} onPress={onPress} style={[styles.tile, { backgroundColor: color }]}>
    <RatioImage source={picture} w={36} h={36 * pictureShape} />
    <ThemedText color={colors.white} fontFamily={fonts.ltbold} fontSize={32}>
      {name}
    </ThemedText>
  </Touchable>
);

/** Height divided by width. */
const pictureShape = 189 / 360;

const styles = StyleSheet.create({
  page: {
    flex: 1,
    justifyContent: 'center',
    gap: spacing(5),
    paddingHorizontal: widthRatio(5),
    backgroundColor: colors.gray,
  },
  tile: {
    ...shadows[3],
    flexDirection: 'row',
    alignItems: 'center',
    gap: widthRatio(6),
    padding: widthRatio(6),
    borderRadius: radius.panel,
    minHeight: widthRatio(40),
  },
});
