import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { CardHeading } from '@/components/text/CardHeading';
import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { CloseCross } from '@/components/buttons/CloseCross';
import type { Id } from '@/records/common';
import type { DefectReportDetail } from '@/records/reports';
import { colors, spacing } from '@/theme';

import { BackdropModalLayout } from './BackdropModalLayout';
import type { ReportFamily } from '../reportFamilies';
import { ApprovedReportModal } from './ApprovedReportModal';
import { DefectedReportCard } from './DefectedReportCard';

type Props = {
  family: ReportFamily;
  reportId: Id;
  /** Registration, for messages that come when the manager is elsewhere. */
  vehicle?: string;
  /** The lines that have to be closed. */
  data: DefectReportDetail[];
  isModal: boolean;
  setIsModal: (isModal: boolean) => void;
  /** The approval is being sent. */
  isSaving: boolean;
  onApprove: () => void;
  /** Called when the declaration was closed. */
  onRefresh: () => void;
};

/** A card for each defect of a report. Once all are closed, the report can be approved. */
export const DefectedItemsModal = ({ isModal, setIsModal, ...defects }: Props) => (
  <BackdropModalLayout isVisible={isModal} setIsVisible={setIsModal}>
    <DefectedItems {...defects} onClose={() => setIsModal(false)} />
  </BackdropModalLayout>
);

type ItemsProps = Omit<Props, 'isModal' | 'setIsModal'> & { onClose: () => void };

function DefectedItems({ data, onRefresh, family, reportId, vehicle, onClose, ...approval }: ItemsProps) {
  const [isApproving, setIsApproving] = useState(false);
  const isAllClosed = data.every(({ status }) => status === 'closed');

  function setApprovePress(isShown: boolean) {
    setIsApproving(isShown);
    onRefresh();
  }

  return (
    <>
      <View style={styles.header}>
        <CardHeading color={colors.black} style={styles.title}>
          Defects
        </CardHeading>
        <ButtonWidget
          h={5}
          fontSize="button"
          borderRadius={2}
          bg={colors.appGreen}
          isDisabled={!isAllClosed}
          onPress={() => setIsApproving(true)}
        >
          Approve
        </ButtonWidget>
        <CloseCross onPress={onClose} />
      </View>
      <ScrollView style={styles.scroller} contentContainerStyle={styles.cards}>
        {data.map(item => (
          <DefectedReportCard key={item.id} {...{ family, reportId, vehicle, item }} />
        ))}
      </ScrollView>
      <ApprovedReportModal {...approval} isModal={isApproving} setIsModal={setApprovePress} />
    </>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(4),
    width: '100%',
    padding: spacing(3),
    borderBottomWidth: 1,
    borderBottomColor: colors.borderGrey,
  },
  title: { flex: 1 },
  scroller: { alignSelf: 'stretch' },
  cards: { gap: spacing(4), padding: spacing(3) },
});
