import { shallowEqual } from 'react-redux';

import { Zoom } from '@/components/media/Zoom';
import { FormBody } from '@/components/layout/FormBody';
import { ImageViewCard } from '@/components/media/ImageViewCard';
import { LogoLoader } from '@/components/loading/LogoLoader';
import { StepCard } from '@/components/layout/StepCard';
import { useAppSelector } from '@/store/hooks';
import type { CheckQuestion } from '@/records/checks';
import { addressOfPhoto, toJpegDataUrl } from '@/utils/jpegDataUrls';

import { isComplete } from '../../engine/findFirstInvalidCard';
import { getNoteKind } from '../../engine/getNoteKind';
import {
  answerTo,
  changeIsNAButton,
  changeIsOkButton,
  chooseLinkedForm,
  saveAnswer,
  updateDescription,
} from '../../openCheck';
import { PrevNextButtons } from '../../PrevNextButtons';
import { UploadImageCard } from '../../UploadImageCard';
import { useQuestionPhotos } from '../../useQuestionPhotos';
import { QuestionCard } from './QuestionCard';

type Props = {
  question: CheckQuestion;
  isFirst: boolean;
  isLast: boolean;
  onBack: () => void;
  /** The answer is complete. */
  onDone: () => void;
};

/** One question, with what has been said to it in either view. */
export function QuestionStep({ question, isFirst, isLast, onBack, onDone }: Props) {
  const answer = useAppSelector(state => answerTo(state, question), shallowEqual);
  const photos = useQuestionPhotos((photographed, photo) => saveAnswer(photographed, { photo }));
  const note = getNoteKind(question, answer);

  function pressNextButton() {
    if (answer.isOk !== null) chooseLinkedForm(question, answer.isOk);
    // One that was left as not applicable isn't in the draft yet.
    saveAnswer(question, {});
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
          setIsOk={isOk => changeIsOkButton(question, isOk)}
          isNA={answer.isNA === true}
          setIsNA={() => changeIsNAButton(question)}
        />
        {note && (
          <Zoom>
            <StepCard>
              <UploadImageCard
                desc={answer.desc}
                setDesc={desc => updateDescription(question, desc)}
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
