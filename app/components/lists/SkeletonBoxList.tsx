import { StyleSheet, View } from 'react-native';

import { ShimmerSkeleton } from '@/components/loading/ShimmerSkeleton';

type Props = {
  itemsList: number;
  /** Those of the cards that are on their way, in layout units: nothing moves when they come. */
  width: number;
  height: number;
  gap: number;
};

/** Grey boxes in the place of a grid of two columns that is on its way. */
export const SkeletonBoxList = ({ itemsList, width, height, gap }: Props) => (
  <View style={[styles.grid, { gap }]}>
    {Array.from({ length: itemsList }, (_, index) => (
      <ShimmerSkeleton key={index} width={width} height={height} borderRadius={16} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
});
