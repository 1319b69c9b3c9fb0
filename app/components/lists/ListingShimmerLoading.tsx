import { StyleSheet, View } from 'react-native';

import { ShimmerSkeleton } from '@/components/loading/ShimmerSkeleton';
import { colors, widthRatio } from '@/theme';

const cards = Array.from({ length: 8 }, (_, index) => index);

const Bar = ({ percent }: { percent: number }) => (
  <ShimmerSkeleton width={widthRatio(percent)} height={12} borderRadius={25} />
);

/** White cards with moving bars, while the rows of a list are loading. */
export const ListingShimmerLoading = () => (
  <View style={styles.list}>
    {cards.map(card => (
      <View key={card} style={styles.card}>
        <Bar percent={20} />
        <Bar percent={40} />
        <View style={styles.ends}>
          <Bar percent={20} />
          <Bar percent={20} />
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { width: widthRatio(90), alignSelf: 'center', gap: 20 },
  card: { gap: 8, padding: widthRatio(5), borderRadius: 10, backgroundColor: colors.white },
  ends: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 8 },
});
