import { StyleSheet, View } from 'react-native';

import { heightRatio, widthRatio } from '@/theme';

type Props = {
  itemLength: number;
  /** Percent of the window's height. */
  marginTop?: number;
};

/** Grey cards while the rows of a list are loading. */
export const SkeletonListCard = ({ itemLength, marginTop = 0 }: Props) => (
  <View aria-hidden style={[styles.list, { marginTop: heightRatio(marginTop) }]}>
    {Array.from({ length: itemLength }, (_, index) => (
      <View key={index} style={styles.card}>
        <View style={[styles.bar, { width: '80%' }]} />
        <View style={[styles.bar, { width: widthRatio(30) }]} />
        <View style={[styles.bar, { width: widthRatio(50) }]} />
      </View>
    ))}
  </View>
);

const bars = '#E0E0E0';

const styles = StyleSheet.create({
  list: { alignItems: 'center', gap: heightRatio(1.5) },
  card: {
    width: widthRatio(90),
    gap: 7,
    paddingVertical: heightRatio(1.3),
    paddingHorizontal: widthRatio(3),
    borderWidth: 1,
    borderColor: bars,
    borderRadius: 10,
    backgroundColor: '#F0F0F0',
  },
  bar: { height: 10, backgroundColor: bars },
});
