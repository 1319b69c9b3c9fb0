import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { colors, thumb } from '@/theme';

type Props = {
  isLoading: boolean;
  /** Without it, the foot can't be pressed. */
  onPress?: () => void;
  /** For a dark page. */
  isDark?: boolean;
};

/** Stands below a paged list: a spinner while the next page loads. */
export function RenderFooterWithIndicator({ isLoading, onPress, isDark }: Props) {
  const spinner = isLoading && (
    <ActivityIndicator size="small" color={isDark ? colors.white : colors.primary} />
  );
  return (
    <View style={styles.row}>
      {onPress ? (
        <Touchable accessibilityLabel="Load more" activeOpacity={0.9} onPress={onPress} style={styles.area}>
          {spinner}
        </Touchable>
      ) : (
        <View style={styles.area}>{spinner}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', padding: 10 },
  area: { minWidth: thumb, minHeight: thumb, alignItems: 'center', justifyContent: 'center' },
});
