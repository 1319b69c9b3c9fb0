import { useState } from 'react';

import { Zoom } from '@/components/atoms/Zoom';
import { FormBody } from '@/components/organisms/FormBody';
import { ImageViewCard } from '@/components/organisms/ImageViewCard';
import { LogoLoader } from '@/components/organisms/LogoLoader';
import { StepCard } from '@/components/organisms/StepCard';
import type { CheckQuestion } from '@/store/records/checks';
import { setQuestionData } from '@/store/slices/vehicleCheckSlice';
import { store } from '@/store/store';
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
    <>
      <FormBody
        foot={
          <PrevNextButtons
            onPressPrev={onBack}
            onPressNext={pressNextButton}
            nextButtonText={isLast ? 'Submit' : undefined}
            isPrevDisabled={isFirst}
            isNextDisabled={photos.isBusy || !isComplete(question, answer)}
          />
        }
      >
        <QuestionCard
          question={question}
          isOk={answer.isOk}
          setIsOk={answerOkay}
          isNA={answer.isNA === true}
          setIsNA={() => change({ isOk: null, isNA: true })}
        />
        {note && (
          <Zoom>
            <StepCard>
              <UploadImageCard
                desc={answer.desc}
                setDesc={desc => change({ desc })}
                onPress={() => photos.choosePhoto(question)}
                isLoading={photos.photographed !== undefined}
                isImageUploadBtn={note === 'defect'}
              />
            </StepCard>
          </Zoom>
        )}
        {note && answer.photo && !photos.photographed && (
          <ImageViewCard uri={addressOfPhoto(toJpegDataUrl(answer.photo))} width={90} />
        )}
      </FormBody>
      {photos.isChecking && <LogoLoader />}
      {photos.chooser}
    </>
  );
}
