import { StyleSheet, View } from 'react-native';

import { DocumentIcon } from '@/components/icons';
import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { copyText } from '@/platform/clipboard';
import { showAlert } from '@/platform/dialogs';
import { colors, fonts, spacing, thumb, widthRatio } from '@/theme';

type Props = { textToCopy: string; text2?: string };

/** The code with which a company's drivers sign up, with a button that copies it, and the company's name. */
export function CopyTextComponent({ textToCopy, text2 }: Props) {
  async function handleCopyText() {
    await copyText(textToCopy);
    showAlert('Copied', 'Company code successfully copied');
  }

  return (
    <Touchable onPress={() => void handleCopyText()} style={styles.block}>
      <View style={styles.code}>
        <ThemedText color={colors.white} fontSize="label">
          Company Code: {textToCopy}{' '}
        </ThemedText>
        <DocumentIcon width={3.5} height={3.5} color={colors.white} />
      </View>
      {text2 ? (
        <ThemedText color={colors.white} fontFamily={fonts.ltlight} fontSize="label" style={styles.name}>
          {text2}
        </ThemedText>
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  block: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: thumb, gap: spacing(0.5) },
  code: { flexDirection: 'row', alignItems: 'center' },
  name: { maxWidth: widthRatio(50) },
});
