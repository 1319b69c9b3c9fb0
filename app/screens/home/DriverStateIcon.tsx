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
  /** What the tachograph says of the driver: a word, or a code that has no picture. */
  state?: string | number | null;
  /** Both in percent of the window's width; the second is for a vehicle of whose driver nothing is known. */
  size: number;
  vehicleSize?: number;
};

/** What the driver is doing, or just a vehicle. */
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
