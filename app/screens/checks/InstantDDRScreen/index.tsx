import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BaseImageButton } from '@/components/buttons/BaseImageButton';
import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { EmptyListComponent } from '@/components/lists/EmptyListComponent';
import { FormBody } from '@/components/layout/FormBody';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { showAlert } from '@/platform/dialogs';
import type { InstantDefectItem } from '@/records/checks';
import { setInstantDDROdoData } from '@/store/slices/vehicleCheckSlice';
import { store } from '@/store/store';
import { colors, heightRatio, widthRatio } from '@/theme';

import { DefectRow } from './DefectRow';
import { ModalWithBackButton } from './ModalWithBackButton';
import { ModelLayoutForAddQuestion } from './ModelLayoutForAddQuestion';
import { useInstantReport } from './useInstantReport';

/** Reports defects straight away, without a check. */
export function InstantDDRScreen() {
  const [defects, setDefects] = useState(() => store.getState().vehicleChecks.instantDDR.questions ?? []);
  /** Position of the defect that is being edited; behind the last one for a new defect. */
  const [edited, setEdited] = useState<number>();
  const { confirm, modal } = useInstantReport();
  const close = () => setEdited(undefined);

  /** They are in the draft, too: who goes back to correct a level finds them again. */
  function change(questions: InstantDefectItem[]) {
    setDefects(questions);
    store.dispatch(setInstantDDROdoData({ questions }));
  }

  function save(defect: InstantDefectItem) {
    change(
      defects[edited!] ? defects.map((held, i) => (i === edited ? defect : held)) : [...defects, defect],
    );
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
              onPress={() => setEdited(defects.length)}
              style={styles.add}
            />
            <BaseImageButton
              text="Save"
              width={64}
              backgroundColor={colors.primary}
              isDisabled={!defects.length}
              onPress={confirm}
            />
          </View>
        }
      >
        {defects.map((defect, index) => (
          <DefectRow
            key={index}
            number={index + 1}
            defect={defect}
            onEdit={() => setEdited(index)}
            onDelete={() => askToDelete(index)}
          />
        ))}
        {!defects.length && (
          <EmptyListComponent title="No defects added" description="Please add your defects" />
        )}
      </FormBody>
      <ModalWithBackButton isModalVisible={edited !== undefined} setModalVisible={close}>
        <ModelLayoutForAddQuestion
          defect={edited === undefined ? undefined : defects[edited]}
          onSave={save}
          onCancel={close}
        />
      </ModalWithBackButton>
      {modal}
    </HeaderWithTitleLayout>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', justifyContent: 'space-between', width: widthRatio(92) },
  add: { alignItems: 'center', justifyContent: 'center', width: widthRatio(25), height: heightRatio(7) },
});
