import { StyleSheet } from 'react-native';

import { CrossIcon } from '@/components/icons';
import { IconBox } from '@/components/icons/IconBox';
import { goBack } from '@/navigation';
import { colors, widthRatio } from '@/theme';

/** The round cross that closes a document. */
export const GreyCrossBtn = () => (
  <IconBox accessibilityLabel="Close" onPress={() => goBack()} size={8} style={styles.circle}>
    <CrossIcon width={5} height={5} />
  </IconBox>
);

const styles = StyleSheet.create({
  circle: { borderWidth: 0, borderRadius: widthRatio(4), backgroundColor: colors.textGrey },
});
