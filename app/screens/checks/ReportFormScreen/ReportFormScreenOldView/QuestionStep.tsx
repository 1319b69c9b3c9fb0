import { useState } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet } from 'react-native';

import { ShadowCard } from '@/components/atoms/ShadowCard';
import { Zoom } from '@/components/atoms/Zoom';
import { ImageViewCard } from '@/components/organisms/ImageViewCard';
import { LogoLoader } from '@/components/organisms/LogoLoader';
import type { CheckQuestion } from '@/store/records/checks';
import { setQuestionData } from '@/store/slices/vehicleCheckSlice';
import { store } from '@/store/store';
import { colors, spacing } from '@/theme';
import { addressOfPhoto, toJpegDataUrl } from '@/utils/jpegDataUrls';

import { isComplete } from '../../engine/findFirstInvalidCard';
import type { AnswerState } from '../../engine/getAnswerState';
import { getNoteKind } from '../../engine/getNoteKind';
import { toCheckAnswer } from '../../engine/toCheckAnswer';
import { answerTo, chooseLinkedForm } from '../../openCheck';
import { PrevNextButtons } from '../../PrevNextButtons';
import { UploadImageCard } from '../../UploadImageCard';
import { useQuestionPhotos } from '../../useQuestionPhotos';
import { QuestionCard } from './QuestionCard';

type Props = {
  question: CheckQuestion;
  isFirst: boolean;
  isLast: boolean;
  onBack: () => void;
  /** The answer is in the draft. */
  onDone: () => void;
};

/** One question. Its answer is the driver's own until they go on. */
export function QuestionStep({ question, isFirst, isLast, onBack, onDone }: Props) {
  const [answer, setAnswer] = useState(() => answerTo(store.getState(), question));
  const change = (part: Partial<AnswerState>) => setAnswer(held => ({ ...held, ...part }));
  const photos = useQuestionPhotos((_, photo) => change({ photo }));
  const note = getNoteKind(question, answer);

  function answerOkay(isOk: boolean) {
    chooseLinkedForm(question, isOk);
    change({ isOk, isNA: null, photo: undefined });
  }

  function pressNextButton() {
    store.dispatch(setQuestionData(toCheckAnswer(question, answer)));
    onDone();
  }

  return (
    <KeyboardAvoidingView
      behavior={Platform.OS === 'ios' ? 'padding' : undefined}
      keyboardVerticalOffset={60}
      style={styles.page}
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <QuestionCard
          question={question}
          isOk={answer.isOk}
          setIsOk={answerOkay}
          isNA={answer.isNA === true}
          setIsNA={() => change({ isOk: null, isNA: true })}
        />
        {note && (
          <Zoom>
            <ShadowCard paddingVertical={2} width={90}>
              <UploadImageCard
                desc={answer.desc}
                setDesc={desc => change({ desc })}
                onPress={() => photos.choosePhoto(question)}
                isLoading={photos.photographed !== undefined}
                isImageUploadBtn={note === 'defect'}
              />
            </ShadowCard>
          </Zoom>
        )}
        {note && answer.photo && !photos.photographed && (
          <ImageViewCard uri={addressOfPhoto(toJpegDataUrl(answer.photo))} width={90} />
        )}
      </ScrollView>
      <PrevNextButtons
        onPressPrev={onBack}
        onPressNext={pressNextButton}
        nextButtonText={isLast ? 'Submit' : undefined}
        isPrevDisabled={isFirst}
        isNextDisabled={photos.isBusy || !isComplete(question, answer)}
        marginTop={spacing(3)}
        marginBottom={2}
      />
      {photos.isChecking && <LogoLoader />}
      {photos.chooser}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.gray },
  content: { alignItems: 'center', gap: spacing(2), paddingVertical: spacing(4) },
});
