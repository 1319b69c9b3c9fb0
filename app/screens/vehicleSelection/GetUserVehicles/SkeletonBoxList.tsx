import { StyleSheet, View } from 'react-native';

import { ShimmerSkeleton } from '@/components/loading/ShimmerSkeleton';

type Props = {
  itemsList: number;
  /** The size of the cards that will come, in layout units, so that nothing moves then. */
  width: number;
  height: number;
  gap: number;
};

/** Grey boxes while a grid of two columns is loading. */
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
