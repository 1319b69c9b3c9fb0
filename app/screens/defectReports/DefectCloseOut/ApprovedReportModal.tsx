import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CopyrightText } from '@/components/text/CopyrightText';
import { ThemedText } from '@/components/text/ThemedText';
import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { TickCheckBoxwidget } from '@/components/inputs/TickCheckBoxwidget';
import { toasting } from '@/components/dialogs/toasting';
import { AutoHeightModalLayout } from '@/components/dialogs/AutoHeightModalLayout';
import { isFocusedRoute, navigate, screens } from '@/navigation';
import type { Id } from '@/records/common';
import { fonts, heightRatio, widthRatio } from '@/theme';

import type { ReportFamily } from '../reportFamilies';
import { reviewFamilies } from '../reviewFamilies';
import { tellRefusal } from './tellRefusal';

type Props = {
  family: ReportFamily;
  reportId: Id;
  isModal: boolean;
  setIsModal: (isModal: boolean) => void;
};

/** The manager declares the vehicle roadworthy. Only an accepted approval ends the review. */
export function ApprovedReportModal({ family, reportId, isModal, setIsModal }: Props) {
  const { key } = useRoute();
  const [isChecked, setIsChecked] = useState(false);
  const [isBusy, setIsBusy] = useState(false);

  async function onClickCloseReport() {
    setIsBusy(true);
    try {
      await reviewFamilies[family].approve(reportId);
      toasting.showToast('Report approved');
      if (!isFocusedRoute(key)) return;
      setIsModal(false);
      navigate(screens.loader);
    } catch (refusal) {
      setIsBusy(false);
      tellRefusal(refusal);
    }
  }

  return (
    <AutoHeightModalLayout isVisible={isModal} setIsVisible={setIsModal}>
      <View style={styles.content}>
        <ThemedText fontFamily={fonts.ltHeavy} fontSize={16}>
          To Continue, You must accept the following terms and condition
        </ThemedText>
        <TickCheckBoxwidget
          isChecked={isChecked}
          setIsChecked={setIsChecked}
          text="I consider the above defects have been rectified satisfactory and the vehicle is now in a safe and roadworthy condition."
        />
        <ButtonWidget
          fontSize={16}
          borderRadius={2}
          isDisabled={!isChecked}
          isLoading={isBusy}
          onPress={() => void onClickCloseReport()}
        >
          Close Report
        </ButtonWidget>
        <CopyrightText />
      </View>
    </AutoHeightModalLayout>
  );
}

const styles = StyleSheet.create({
  content: { width: widthRatio(90), gap: heightRatio(2), padding: widthRatio(5) },
});
