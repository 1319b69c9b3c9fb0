import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';

import type { IconSize } from '@/components/icons/createIcon';
import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { colors, fonts, gap, spacing, widthRatio } from '@/theme';

type Props = {
  label: string;
  Icon?: ComponentType<IconSize & { color?: string }>;
  /** Colour of the button while it is chosen. */
  color: string;
  isChosen: boolean;
  onPress: () => void;
};

/** An answer to a question, large enough for a glove. */
export function AnswerButton({ label, Icon, color, isChosen, onPress }: Props) {
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityLabel={label}
      aria-checked={isChosen}
      onPress={onPress}
      style={[styles.button, isChosen && { backgroundColor: color, borderColor: color }]}
    >
      {Icon && <Icon width={5} height={5} color={isChosen ? colors.white : color} />}
      <ThemedText
        color={isChosen ? colors.white : colors.darkCharcol}
        fontFamily={fonts.ltHeavy}
        numberOfLines={1}
      >
        {label}
      </ThemedText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    // Makes all answers to a question equally wide.
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: gap.lines,
    minHeight: 50,
    paddingHorizontal: spacing(1),
    borderWidth: 1.5,
    borderColor: colors.lightGrey,
    borderRadius: widthRatio(2.5),
    backgroundColor: colors.white,
  },
});
