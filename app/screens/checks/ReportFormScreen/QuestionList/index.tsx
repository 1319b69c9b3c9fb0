import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { AboveKeyboard } from '@/components/atoms/AboveKeyboard';
import { ImageViewerModal } from '@/components/organisms/ImageViewerModal';
import { useAppSelector } from '@/store/hooks';
import { store, type RootState } from '@/store/store';
import { colors } from '@/theme';

import { findFirstInvalidCard } from '../../engine/findFirstInvalidCard';
import { isAnswered } from '../../engine/getAnswerState';
import { toCheckAnswer } from '../../engine/toCheckAnswer';
import { answerStates, openForm, questionsOf, saveAnswer } from '../../openCheck';
import { useCheckSubmission } from '../../useCheckSubmission';
import { useQuestionPhotos } from '../../useQuestionPhotos';
import { CheckProgress } from '../CheckProgress';
import { QuestionCard } from './QuestionCard';
import { RisingIn } from './RisingIn';
import { SubmitBar } from './SubmitBar';
import { cardGap, listPadding, useCardPlaces } from './useCardPlaces';
import { VehicleHeader } from './VehicleHeader';

/** Draws itself anew with the count, and with nothing else. */
function Answered({ total }: { total: number }) {
  const part = useAppSelector(state => answerStates(state).filter(isAnswered).length);
  return <CheckProgress total={total} part={part} text={`Answered: ${part} / ${total}`} />;
}

/** One for every question of the form, also for those that were left as not applicable. */
const answersOf = (state: RootState) =>
  answerStates(state).map((answer, i) => toCheckAnswer(questionsOf(state)[i], answer));

/** All questions of a check on one page, to be answered in any order. */
export function QuestionList() {
  const questions = useAppSelector(questionsOf);
  const photos = useQuestionPhotos((question, photo) => saveAnswer(question, { photo }));
  const [shownPhoto, setShownPhoto] = useState<string>();
  const submission = useCheckSubmission(answersOf);
  const list = useRef<ScrollView>(null);
  const cards = useCardPlaces(list);

  const firstOpenFrom = (index: number) =>
    findFirstInvalidCard(openForm(store.getState()), answerStates(store.getState()), index);

  function submit() {
    const openIndex = firstOpenFrom(0);
    if (openIndex === undefined) submission.confirm();
    else cards.show(openIndex);
  }

  const showNextOpen = () => cards.show(firstOpenFrom(cards.firstBelow()) ?? firstOpenFrom(0));

  return (
    <>
      <Answered total={questions.length} />
      <AboveKeyboard style={styles.page}>
        <ScrollView
          ref={list}
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={100}
          onScroll={({ nativeEvent }) => cards.follow(nativeEvent.contentOffset.y)}
          contentContainerStyle={styles.content}
        >
          <View onLayout={({ nativeEvent }) => cards.measure(-1, nativeEvent.layout.height)}>
            <VehicleHeader />
          </View>
          {questions.map((question, index) => (
            <View
              key={question.id}
              onLayout={({ nativeEvent }) => cards.measure(index, nativeEvent.layout.height)}
            >
              <RisingIn index={index}>
                <QuestionCard
                  question={question}
                  number={index + 1}
                  isMarked={index === cards.markedIndex}
                  isTakingPhoto={question === photos.photographed}
                  onChoosePhoto={photos.choosePhoto}
                  onShowPhoto={setShownPhoto}
                />
              </RisingIn>
            </View>
          ))}
        </ScrollView>
      </AboveKeyboard>
      <SubmitBar isBusy={photos.isBusy} onNext={showNextOpen} onSubmit={submit} />

      {photos.chooser}
      {submission.modal}
      <ImageViewerModal
        isVisible={shownPhoto !== undefined}
        setIsVisible={() => setShownPhoto(undefined)}
        image={shownPhoto}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.gray },
  content: { gap: cardGap, padding: listPadding },
});
