import { StyleSheet, View } from 'react-native';

import { TickCircleIcon } from '@/components/icons/answerIcons';
import { IconWidget } from '@/components/icons/IconWidget';
import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { useAppSelector } from '@/store/hooks';
import { store, type RootState } from '@/store/store';
import { colors, fonts, gap, spacing, widthRatio } from '@/theme';

import { toCheckAnswer } from '../../answers';
import { answerStates, firstOpen, questionsOf } from '../../openForm';
import { useCheckSubmission } from '../../submission';
import type { useCardPlaces } from './useCardPlaces';

type Props = {
  /** A photo is being taken or checked. */
  isBusy: boolean;
  cards: Pick<ReturnType<typeof useCardPlaces>, 'show' | 'firstBelow'>;
};

/** An answer for every question, even for those that were left as not applicable. */
const answersOf = (state: RootState) =>
  answerStates(state).map((answer, i) => toCheckAnswer(questionsOf(state)[i], answer));

/** Stays at the foot of the page: leads to the next open question, and in the end submits the check. */
export function SubmitBar({ isBusy, cards }: Props) {
  const firstOpenIndex = useAppSelector(firstOpen);
  const isComplete = firstOpenIndex === undefined;
  const submission = useCheckSubmission(answersOf);

  const showNextOpen = () => cards.show(firstOpen(store.getState(), cards.firstBelow()) ?? firstOpenIndex);

  return (
    <View style={styles.bar}>
      {!isComplete && (
        <ButtonWidget
          accessibilityLabel="Next open question"
          bg={colors.white}
          color={colors.primary}
          borderColor={colors.primary}
          borderWidth={1.5}
          fontFamily={fonts.ltHeavy}
          fontSize="lead"
          leftIcon={<IconWidget name="arrow-down" size={4} />}
          onPress={showNextOpen}
          style={styles.button}
        >
          Next open
        </ButtonWidget>
      )}
      <ButtonWidget
        bg={isBusy ? colors.borderGrey2 : colors.lightGreen}
        fontFamily={fonts.ltbold}
        fontSize="heading"
        leftIcon={!isBusy && <TickCircleIcon width={6} height={6} color={colors.white} />}
        isDisabled={isBusy}
        onPress={isComplete ? submission.confirm : () => cards.show(firstOpenIndex)}
        style={[styles.button, styles.submit]}
      >
        {isBusy ? 'Loading...' : 'Submit Report'}
      </ButtonWidget>
      {submission.modal}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: gap.parts,
    paddingHorizontal: widthRatio(5),
    paddingVertical: spacing(3),
    borderTopWidth: 1,
    borderTopColor: colors.lightGrey,
    backgroundColor: colors.white,
  },
  button: { height: 56, borderRadius: widthRatio(2.5) },
  submit: { flex: 1 },
});
