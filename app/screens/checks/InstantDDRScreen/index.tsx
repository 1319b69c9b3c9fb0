import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BaseImageButton } from '@/components/buttons/BaseImageButton';
import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { EmptyListComponent } from '@/components/lists/EmptyListComponent';
import { FormBody } from '@/components/layout/FormBody';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { showAlert } from '@/platform/dialogs';
import type { InstantDefectItem } from '@/records/checks';
import { setDescribedDefect, setInstantDDROdoData } from '@/store/slices/vehicleCheckSlice';
import { store } from '@/store/store';
import { colors, heightRatio, widthRatio } from '@/theme';

import { ChosenVehicle } from '../ChosenVehicle';
import { useDiscardQuestion } from '../useDiscardQuestion';
import { DefectRow } from './DefectRow';
import { ModalWithBackButton } from './ModalWithBackButton';
import { ModelLayoutForAddQuestion } from './ModelLayoutForAddQuestion';
import { dropLostTrailerPhoto, photoIfThere } from './photoIfThere';
import { useInstantReport } from './useInstantReport';

/** Reports defects at once, without a check. */
export function InstantDDRScreen() {
  const [defects, setDefects] = useState(() => store.getState().vehicleChecks.instantDDR.questions ?? []);
  const [fromLastStart] = useState(() => store.getState().vehicleChecks.describedDefect);
  /** The defect that is being described. For a new one, the index is that behind the last. */
  const [edited, setEdited] = useState(fromLastStart);
  const { confirm, modal } = useInstantReport();
  const discard = useDiscardQuestion(defects.length > 0);

  function close() {
    setEdited(undefined);
    store.dispatch(setDescribedDefect(undefined));
  }

  /** Also changes the draft: the defects must still be there when the driver goes back to correct a level. */
  function change(questions: InstantDefectItem[]) {
    setDefects(questions);
    store.dispatch(setInstantDDROdoData({ questions }));
  }

  const dropLost = useEffectEvent((images: (string | undefined)[]) => {
    if (defects.some(({ image }, i) => image !== images[i]))
      change(defects.map((defect, i) => ({ ...defect, image: images[i] })));
  });
  const findPhotos = useEffectEvent(() => Promise.all(defects.map(({ image }) => photoIfThere(image))));
  useEffect(() => {
    let isHere = true;
    // Once the photos are found, another account may be active.
    void findPhotos().then(images => isHere && dropLost(images));
    void dropLostTrailerPhoto();
    return () => {
      isHere = false;
    };
  }, []);

  function save(defect: InstantDefectItem) {
    const { index } = edited!;
    change([...defects.slice(0, index), defect, ...defects.slice(index + 1)]);
    close();
  }

  const askToDelete = (index: number) =>
    showAlert(
      'Delete Item',
      'Are you sure you want to delete this item?',
      [
        { text: 'Cancel', style: 'cancel' },
        {
          text: 'Delete',
          style: 'destructive',
          onPress: () => change(defects.filter((_, i) => i !== index)),
        },
      ],
      { cancelable: true },
    );

  return (
    <HeaderWithTitleLayout title="Instant Defects">
      <FormBody
        foot={
          <View style={styles.buttons}>
            <VectorIconBtn
              name="plus-circle"
              size={8}
              color={colors.white}
              bg={colors.lightGreen}
              accessibilityLabel="Add defect"
              onPress={() => setEdited({ index: defects.length })}
              style={[styles.add, { width: widthRatio(defects.length ? narrow : wide) }]}
            />
            <BaseImageButton
              text="Save"
              width={defects.length ? wide : narrow}
              backgroundColor={colors.primary}
              isDisabled={!defects.length}
              onPress={confirm}
            />
          </View>
        }
      >
        <ChosenVehicle />
        {defects.map((defect, index) => (
          <DefectRow
            key={index}
            number={index + 1}
            defect={defect}
            onEdit={() => setEdited({ index, defect })}
            onDelete={() => askToDelete(index)}
          />
        ))}
        {!defects.length && (
          <EmptyListComponent title="No defects added" description="Please add your defects" />
        )}
      </FormBody>
      <ModalWithBackButton isModalVisible={edited !== undefined} setModalVisible={close}>
        <ModelLayoutForAddQuestion
          defect={edited?.defect}
          lastStart={edited === fromLastStart ? fromLastStart : undefined}
          onChange={change =>
            edited && store.dispatch(setDescribedDefect(change && { index: edited.index, ...change }))
          }
          onSave={save}
          onCancel={close}
        />
      </ModalWithBackButton>
      {modal}
      {discard.question}
    </HeaderWithTitleLayout>
  );
}

/** Widths in percent of the window's width. The wide button is the one to press next. */
const [wide, narrow] = [64, 25];

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', justifyContent: 'space-between', width: widthRatio(92) },
  add: { alignItems: 'center', justifyContent: 'center', height: heightRatio(7) },
});
