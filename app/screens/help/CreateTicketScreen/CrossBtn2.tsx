import { StyleSheet } from 'react-native';

import { CrossIcon } from '@/components/icons';
import { IconBox } from '@/components/icons/IconBox';
import { colors, widthRatio } from '@/theme';

/** The round cancel button at the end of a row. */
export function CrossBtn2({ onPress }: { onPress?: () => void }) {
  return (
    <IconBox accessibilityLabel="Cancel" onPress={onPress} size={8} style={styles.circle}>
      <CrossIcon width={5} height={5} />
    </IconBox>
  );
}

const styles = StyleSheet.create({
  circle: {
    alignSelf: 'flex-end',
    borderWidth: 0,
    borderRadius: widthRatio(4),
    backgroundColor: colors.borderGrey,
  },
});
