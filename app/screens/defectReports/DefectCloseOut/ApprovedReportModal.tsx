import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { TickCheckBoxwidget } from '@/components/inputs/TickCheckBoxwidget';
import { AutoHeightModalLayout } from '@/components/dialogs/AutoHeightModalLayout';
import { fonts, gap, widthRatio } from '@/theme';

import { CopyrightText } from '../CopyrightText';

type Props = {
  isModal: boolean;
  setIsModal: (isModal: boolean) => void;
  isSaving: boolean;
  onApprove: () => void;
};

/** Asks the manager to declare the vehicle roadworthy. */
export function ApprovedReportModal({ isModal, setIsModal, isSaving, onApprove }: Props) {
  const [isChecked, setIsChecked] = useState(false);
  return (
    <AutoHeightModalLayout isVisible={isModal} setIsVisible={isSaving ? undefined : setIsModal}>
      <View style={styles.content}>
        <ThemedText fontFamily={fonts.ltHeavy} fontSize="lead">
          To Continue, You must accept the following terms and condition
        </ThemedText>
        <TickCheckBoxwidget
          isChecked={isChecked}
          setIsChecked={setIsChecked}
          text="I consider the above defects have been rectified satisfactory and the vehicle is now in a safe and roadworthy condition."
        />
        <ButtonWidget
          fontSize="lead"
          borderRadius={2}
          isDisabled={!isChecked}
          isLoading={isSaving}
          onPress={onApprove}
        >
          Close Report
        </ButtonWidget>
        <CopyrightText />
      </View>
    </AutoHeightModalLayout>
  );
}

const styles = StyleSheet.create({
  content: { width: widthRatio(90), gap: gap.blocks, padding: widthRatio(5) },
});
