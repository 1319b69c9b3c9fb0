import { StyleSheet, View } from 'react-native';

import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { CloudOffIcon } from '@/components/icons/statusIcons';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, gap, heightRatio, spacing, widthRatio } from '@/theme';

type Props = {
  /** Tries again: the `retry` of `useAnswer` or `usePagedList`. */
  onRefresh: () => void;
  title?: string;
  /** What helps; an empty text if the title says it. */
  advice?: string;
  /** For a dark page. */
  isDark?: boolean;
  /** A single line, for beside what was loaded before. */
  isLine?: boolean;
};

/** Says that something couldn't be loaded, so that nobody takes it for empty. */
export function LoadFailure({
  onRefresh,
  title = 'This could not be loaded',
  advice = 'Please check your connection and try again.',
  isDark,
  isLine,
}: Props) {
  const [strong, weak] = isDark ? [colors.white, colors.lightGrey] : [colors.darkCharcol, colors.textGrey];
  const icon = isLine ? 6 : 16;
  return (
    <View role="alert" accessibilityLiveRegion="polite" style={isLine ? styles.line : styles.block}>
      <CloudOffIcon width={icon} height={icon} color={weak} />
      <View style={isLine ? styles.rest : styles.texts}>
        <ThemedText
          color={strong}
          fontFamily={fonts.ltHeavy}
          fontSize={isLine ? 'body' : 'heading'}
          textAlign={isLine ? 'left' : 'center'}
        >
          {title}
        </ThemedText>
        {!isLine && advice !== '' && (
          <ThemedText color={weak} textAlign="center">
            {advice}
          </ThemedText>
        )}
      </View>
      <ButtonWidget
        fontSize="button"
        bg={isDark ? colors.white : colors.primary}
        color={isDark ? colors.primary : colors.white}
        style={styles.button}
        onPress={onRefresh}
      >
        Refresh
      </ButtonWidget>
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    alignSelf: 'stretch',
    minHeight: heightRatio(40),
    alignItems: 'center',
    justifyContent: 'center',
    gap: gap.blocks,
    padding: widthRatio(5),
  },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: gap.columns,
    width: widthRatio(90),
    maxWidth: '100%',
    paddingVertical: spacing(2),
  },
  texts: { gap: gap.lines, maxWidth: widthRatio(75) },
  rest: { flex: 1 },
  button: { paddingHorizontal: widthRatio(5) },
});
