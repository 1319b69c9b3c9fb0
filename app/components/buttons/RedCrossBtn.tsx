import { StyleSheet } from 'react-native';

import { CrossIcon } from '@/components/icons';
import { goBack } from '@/navigation';
import { colors, shadows } from '@/theme';

import { IconBox } from '@/components/icons/IconBox';

/** Closes the screen, unless it is told to do something else. */
export function RedCrossBtn({ onPress = goBack }: { onPress?: () => void }) {
  return (
    <IconBox accessibilityLabel="Close" onPress={() => onPress()} size={9} style={styles.box}>
      <CrossIcon width={6} height={6} />
    </IconBox>
  );
}

const styles = StyleSheet.create({
  box: { ...shadows[3], backgroundColor: colors.primary },
});
