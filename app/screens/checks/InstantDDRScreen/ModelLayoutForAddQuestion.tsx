import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { sidebarIcons } from '@/assets/sidebarIcons';
import { BaseImage } from '@/components/media/BaseImage';
import { CameraIcon } from '@/components/icons';
import { BaseImageButton } from '@/components/buttons/BaseImageButton';
import { InputWidget } from '@/components/inputs/InputWidget';
import { FormBody } from '@/components/layout/FormBody';
import { StepCard } from '@/components/layout/StepCard';
import { useWindowState } from '@/hooks/useWindowState';
import { takeLostPhoto } from '@/platform/camera';
import type { DescribedDefect, InstantDefectItem } from '@/records/checks';
import { colors, widthRatio } from '@/theme';

import { photoIfThere } from './photoIfThere';
import { nameOfQuestion, QuestionSelectDropdown } from './QuestionSelectDropdown';
import { takeDefectPhoto } from './takeDefectPhoto';
import { useDefectQuestions } from './useDefectQuestions';

type Props = {
  /** The defect to change. Without it, a new one begins. */
  defect?: InstantDefectItem;
  /** What the draft holds if the phone has closed the app over this page, perhaps behind the camera. */
  lastStart?: DescribedDefect;
  /** Called with what the draft is to hold; with nothing if nothing is entered. */
  onChange: (change?: Omit<DescribedDefect, 'index'>) => void;
  onSave: (defect: InstantDefectItem) => void;
  onCancel: () => void;
};

/** Describes one defect: its question, a text and a photo. */
export function ModelLayoutForAddQuestion({ defect, lastStart, onChange, onSave, onCancel }: Props) {
  const [draft, setDraft] = useWindowState<InstantDefectItem>(
    'defect',
    defect ?? { question: '', answer: '' },
  );
  const questions = useDefectQuestions();
  const [isTakingPhoto, setIsTakingPhoto] = useState(Boolean(lastStart?.isPhotographed));
  const question = draft.question.trim();
  const answer = draft.answer.trim();

  const keep = useEffectEvent(onChange);
  const isBegun = Boolean(question || answer || draft.image || isTakingPhoto);
  useEffect(
    () => void keep(isBegun ? { defect: draft, isPhotographed: isTakingPhoto } : undefined),
    [draft, isBegun, isTakingPhoto],
  );

  const findPhoto = useEffectEvent(async () => {
    const lost = lastStart?.isPhotographed ? await takeLostPhoto() : undefined;
    return lost?.uri ?? photoIfThere(draft.image);
  });
  const isFromLastStart = Boolean(lastStart);
  useEffect(() => {
    if (!isFromLastStart) return;
    void findPhoto().then(image => {
      setDraft(held => ({ ...held, image }));
      setIsTakingPhoto(false);
    });
  }, [isFromLastStart, setDraft]);

  async function pickImage() {
    setIsTakingPhoto(true);
    const image = await takeDefectPhoto();
    setIsTakingPhoto(false);
    if (image) setDraft(held => ({ ...held, image }));
  }

  return (
    <FormBody
      foot={
        <View style={styles.buttons}>
          <BaseImageButton
            text="Cancel"
            width={30}
            backgroundColor={colors.lightGrey}
            color={colors.black}
            onPress={onCancel}
          />
          <BaseImageButton
            text="Save"
            width={57}
            isDisabled={!question || !answer}
            isLoading={isTakingPhoto}
            onPress={() => onSave({ ...draft, question, answer })}
          />
        </View>
      }
    >
      <StepCard>
        <QuestionSelectDropdown
          {...questions}
          placeHolder="Select Question"
          itemIconLeft={sidebarIcons.driver}
          width={80}
          height={7}
          selected={draft.selectedQuestion}
          onSelect={selectedQuestion =>
            setDraft({ ...draft, question: nameOfQuestion(selectedQuestion), selectedQuestion })
          }
        />
        <InputWidget
          label="Comment"
          placeholder="Comment"
          multiline
          maxLength={1000}
          width={80}
          height={16}
          returnKeyType="done"
          submitBehavior="blurAndSubmit"
          value={draft.answer}
          onChangeText={text => setDraft({ ...draft, answer: text })}
        />
        {draft.image && <BaseImage source={{ uri: draft.image }} isFull height={28} borderRadius={8} />}
        <BaseImageButton
          text="Pick Image"
          leftImage={!isTakingPhoto && <CameraIcon width={6} height={5} />}
          isLoading={isTakingPhoto}
          onPress={() => void pickImage()}
        />
      </StepCard>
    </FormBody>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', justifyContent: 'space-between', width: widthRatio(90) },
});
