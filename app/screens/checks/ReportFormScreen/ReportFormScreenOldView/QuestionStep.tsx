import { useRef, useState } from 'react';
import { View } from 'react-native';
import { shallowEqual } from 'react-redux';

import { Zoom } from '@/components/media/Zoom';
import { FormBody } from '@/components/layout/FormBody';
import { BaseImage } from '@/components/media/BaseImage';
import { ImageViewCard } from '@/components/media/ImageViewCard';
import { LogoLoader } from '@/components/loading/LogoLoader';
import { StepCard } from '@/components/layout/StepCard';
import { useFieldPlaces } from '@/hooks/useFieldPlaces';
import { useAppSelector } from '@/store/hooks';
import type { CheckQuestion } from '@/records/checks';
import { addressOfPhoto, toJpegDataUrl } from '@/utils/jpegDataUrls';

import { getNoteKind, isComplete } from '../../answers';
import { isPhotoOnly } from '../../questions';
import {
  answerTo,
  changeIsNAButton,
  changeIsOkButton,
  chooseLinkedForm,
  saveAnswer,
  updateDescription,
} from '../../openForm';
import { PrevNextButtons } from '../../PrevNextButtons';
import { UploadImageCard } from '../../UploadImageCard';
import { useQuestionPhotos } from '../../useQuestionPhotos';
import { LinkedFormNote } from '../LinkedFormNote';
import { QuestionCard } from './QuestionCard';

type Props = {
  question: CheckQuestion;
  isFirst: boolean;
  isLast: boolean;
  onBack: () => void;
  /** Called when the answer is complete. */
  onDone: () => void;
};

/** One question with its answer, which both views share. */
export function QuestionStep({ question, isFirst, isLast, onBack, onDone }: Props) {
  const answer = useAppSelector(state => answerTo(state, question), shallowEqual);
  const photos = useQuestionPhotos();
  const note = getNoteKind(question, answer);
  const picture =
    answer.photo && !photos.photographed ? addressOfPhoto(toJpegDataUrl(answer.photo)) : undefined;
  const isPhotoFirst = isPhotoOnly(question);
  const [firstPhoto] = useState(answer.photo);

  const places = useFieldPlaces<'note'>();
  const isNoteOpening = useRef(false);

  function setIsOk(isOk: boolean) {
    isNoteOpening.current = !isOk && note !== 'defect';
    changeIsOkButton(question, isOk);
  }

  /** Scrolls to the note, which appears behind the buttons on a low screen. */
  function showNote() {
    if (isNoteOpening.current) places.scrollToField('note');
    isNoteOpening.current = false;
  }

  function pressNextButton() {
    if (answer.isOk !== null) chooseLinkedForm(question, answer.isOk);
    // If it was left as not applicable, the draft doesn't have the answer yet.
    saveAnswer(question, {});
    onDone();
  }

  return (
    <>
      <FormBody
        places={places}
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
        {isFirst && <LinkedFormNote />}
        <QuestionCard
          question={question}
          isOk={answer.isOk}
          setIsOk={setIsOk}
          isNA={answer.isNA === true}
          setIsNA={() => changeIsNAButton(question)}
        />
        {note && (
          <View ref={place => places.setPlace('note', place)} collapsable={false} onLayout={showNote}>
            <Zoom>
              <StepCard>
                <UploadImageCard
                  desc={answer.desc}
                  setDesc={desc => updateDescription(question, desc)}
                  onPress={() => photos.choosePhoto(question)}
                  isLoading={photos.photographed !== undefined}
                  isImageUploadBtn={note === 'defect'}
                  isPhotoFirst={isPhotoFirst}
                  photo={
                    isPhotoFirst && picture && <BaseImage source={{ uri: picture }} isFull height={24} />
                  }
                />
              </StepCard>
            </Zoom>
          </View>
        )}
        {note && !isPhotoFirst && picture && (
          <ImageViewCard uri={picture} width={90} isNew={answer.photo !== firstPhoto} />
        )}
      </FormBody>
      {photos.isChecking && <LogoLoader />}
      {photos.chooser}
    </>
  );
}
