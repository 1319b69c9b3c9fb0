import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { ButtonWidget, type ButtonWidgetProps } from '@/components/buttons/ButtonWidget';
import { CloseCross } from '@/components/buttons/CloseCross';
import { colors, gap, heightRatio, shadows, spacing, thumb, widthRatio } from '@/theme';

export type MessageCardProps = {
  /** Percent of the window's width. */
  width?: number;
  icon?: ReactNode;
  title?: ReactNode;
  /** Scrolls if it is too long for the screen. */
  children?: ReactNode;
  /** Stays in view between the text and the buttons. */
  foot?: ReactNode;
  /** Side by side, or one below the other if they don't fit. */
  buttons: ButtonWidgetProps[];
  /** Adds a cross in the corner. */
  onCrossPress?: () => void;
  /** A pressed button is still at work: nothing can close the card. */
  isBusy?: boolean;
};

/** The look of the answer that changes nothing, such as "Cancel". */
export const quietButton = { bg: colors.lightGrey, color: colors.darkCharcol };

/** Whether a label is too long for half the card's width. */
const isLong = (label: ReactNode) => typeof label === 'string' && label.length > 12;

/** The white card of messages and questions. */
export function MessageCard({
  width = 85,
  icon,
  title,
  children,
  foot,
  buttons,
  onCrossPress,
  isBusy,
}: MessageCardProps) {
  const areBelow = buttons.length > 2 || buttons.some(({ children }) => isLong(children));
  return (
    <View style={[styles.card, { width: widthRatio(width) }]}>
      {icon}
      {typeof title === 'string' ? (
        <ThemedText
          accessibilityRole="header"
          color={colors.darkCharcol}
          fontSize={22}
          fontWeight="600"
          textAlign="center"
          style={onCrossPress && styles.besideCross}
        >
          {title}
        </ThemedText>
      ) : (
        title
      )}
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.body}>
        {children}
      </ScrollView>
      {foot}
      <View style={[styles.buttons, areBelow && styles.column]}>
        {buttons.map((button, index) => (
          <ButtonWidget
            key={index}
            fontSize={18}
            fontWeight="600"
            {...button}
            isDisabled={isBusy || button.isDisabled}
            style={[styles.button, !areBelow && styles.inRow]}
          />
        ))}
      </View>
      {onCrossPress && <CloseCross isDisabled={isBusy} style={styles.cross} onPress={onCrossPress} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...shadows[10],
    maxHeight: heightRatio(80),
    gap: heightRatio(1),
    padding: spacing(6),
    borderRadius: 16,
    backgroundColor: colors.white,
  },
  body: { flexGrow: 0, flexShrink: 1 },
  buttons: { flexDirection: 'row', gap: gap.parts, marginTop: spacing(3) },
  column: { flexDirection: 'column' },
  button: { minHeight: thumb, borderRadius: 12 },
  inRow: { flex: 1 },
  cross: { position: 'absolute', top: spacing(4), right: spacing(4) },
  besideCross: { marginHorizontal: spacing(6) },
});
