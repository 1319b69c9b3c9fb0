import { StyleSheet, View } from 'react-native';

import { TickCircleIcon } from '@/components/atoms/icons/answerIcons';
import { IconWidget } from '@/components/atoms/IconWidget';
import { ButtonWidget } from '@/components/molecules/ButtonWidget';
import { useAppSelector } from '@/store/hooks';
import { colors, fonts, spacing, widthRatio } from '@/theme';

import { findFirstInvalidCard } from '../../engine/findFirstInvalidCard';
import { answerStates, openForm } from '../../openCheck';

type Props = {
  /** A photo is being taken or looked at. */
  isBusy: boolean;
  onNext: () => void;
  onSubmit: () => void;
};

/** Always under the thumb: the way to the next open question, and the end of the check. */
export function SubmitBar({ isBusy, onNext, onSubmit }: Props) {
  const hasOpenQuestions = useAppSelector(
    state => findFirstInvalidCard(openForm(state), answerStates(state)) !== undefined,
  );
  return (
    <View style={styles.bar}>
      {hasOpenQuestions && (
        <ButtonWidget
          accessibilityLabel="Next open question"
          bg={colors.white}
          color={colors.primary}
          borderColor={colors.primary}
          borderWidth={1.5}
          fontFamily={fonts.ltHeavy}
          fontSize={16}
          leftIcon={<IconWidget name="arrow-down" size={4} />}
          onPress={onNext}
          style={styles.button}
        >
          Next open
        </ButtonWidget>
      )}
      <ButtonWidget
        bg={isBusy ? colors.borderGrey2 : colors.lightGreen}
        fontFamily={fonts.ltbold}
        fontSize={18}
        leftIcon={!isBusy && <TickCircleIcon width={6} height={6} color={colors.white} />}
        isDisabled={isBusy}
        onPress={onSubmit}
        style={[styles.button, styles.submit]}
      >
        {isBusy ? 'Loading...' : 'Submit Report'}
      </ButtonWidget>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: spacing(3),
    paddingHorizontal: widthRatio(5),
    paddingVertical: spacing(3),
    borderTopWidth: 1,
    borderTopColor: colors.lightGrey,
    backgroundColor: colors.white,
  },
  button: { height: 56, borderRadius: widthRatio(2.5) },
  submit: { flex: 1 },
});
