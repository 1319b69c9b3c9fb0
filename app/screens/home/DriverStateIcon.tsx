import { StyleSheet, View, type ImageSourcePropType } from 'react-native';

import { images } from '@/assets/images';
import { RatioImage } from '@/components/media/RatioImage';
import { colors, widthRatio } from '@/theme';

const pictures: Record<string, ImageSourcePropType | undefined> = {
  drive: images.driverState.driving,
  work: images.driverState.other,
  rest: images.driverState.break,
};

type Props = {
  /** The driver's activity from the tachograph: a word, or a code without a picture. */
  state?: string | number | null;
  /** In percent of the window's width. `vehicleSize` is for a vehicle whose driver isn't known. */
  size: number;
  vehicleSize?: number;
};

/** Shows what the driver is doing, or a vehicle if that isn't known. */
export function DriverStateIcon({ state, size, vehicleSize = size }: Props) {
  const picture = pictures[String(state).toLowerCase()];
  if (picture) return <RatioImage source={picture} w={size} h={size} />;

  const side = widthRatio(vehicleSize);
  return (
    <View style={[styles.disc, { width: side, height: side, borderRadius: side / 2 }]}>
      <RatioImage
        source={images.allDrivers.vehicles}
        w={vehicleSize * 0.65}
        h={vehicleSize * 0.65}
        tintColor={colors.primary}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.white },
});
