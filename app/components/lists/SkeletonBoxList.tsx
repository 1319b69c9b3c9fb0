import { StyleSheet, View } from 'react-native';

import { ShimmerSkeleton } from '@/components/loading/ShimmerSkeleton';
import { heightRatio, spacing, widthRatio } from '@/theme';

type Props = {
  itemsList?: number;
  /** Percent of the window's height. */
  marginTop?: number;
};

/** Grey boxes in the place of a grid that is on its way. */
export const SkeletonBoxList = ({ itemsList = 1, marginTop = 0 }: Props) => (
  <View style={[styles.grid, { marginTop: heightRatio(marginTop) }]}>
    {Array.from({ length: itemsList }, (_, index) => (
      <ShimmerSkeleton key={index} width={widthRatio(45)} height={widthRatio(45)} borderRadius={10} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-around', rowGap: spacing(4) },
});
