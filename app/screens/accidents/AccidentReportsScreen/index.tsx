import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { BaseImageButton } from '@/components/buttons/BaseImageButton';
import { SignatureModal } from '@/components/dialogs/SignatureModal';
import { IconWidget } from '@/components/icons/IconWidget';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { PagedList } from '@/components/lists/PagedList';
import { ThemedText } from '@/components/text/ThemedText';
import { UserRole } from '@/constants/userRoles';
import { useOnReturn } from '@/hooks/useOnReturn';
import { asPage, usePagedList } from '@/hooks/usePagedList';
import { useStableCallback } from '@/hooks/useStableCallback';
import { navigate } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { isSigner, signatureOf } from '@/records/account';
import type { AccidentReportListItem, AccidentReportStatus } from '@/records/accidentReports';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';
import { colors, fonts, spacing, widthRatio } from '@/theme';

import { accidentKinds, type AccidentKind } from '../accidentKinds';
import { actionsInset, columns, ListingRenderItem } from './ListingRenderItem';

/** The reports of one kind of accident, and a button for a new one. */
function AccidentReports({ kind }: { kind: AccidentKind }) {
  const user = useAppSelector(activeUser);
  const [isSigning, setIsSigning] = useState(false);

  function addReport() {
    if (!isSigner(user) || signatureOf(user)) return navigate(kind.formScreen);
    const { title, message, mayWait } = kind.missingSignature;
    const add = { text: 'Add', onPress: () => setIsSigning(true) };
    showAlert(title, message, mayWait ? [{ text: 'Ok', style: 'cancel' }, add] : [add]);
  }

  return (
    <HeaderWithTitleLayout title={kind.title}>
      {user?.user_role !== UserRole.Client && (
        <View style={styles.add}>
          <BaseImageButton
            text="Add Report"
            backgroundColor={colors.primary}
            rightImage={<IconWidget name="plus-circle" color={colors.white} />}
            onPress={addReport}
          />
        </View>
      )}
      <AccidentListing kind={kind} />
      <SignatureModal isVisible={isSigning} setIsVisible={setIsSigning} />
    </HeaderWithTitleLayout>
  );
}

function AccidentListing({ kind }: { kind: AccidentKind }) {
  const mayApprove = useAppSelector(state => Number(activeUser(state)?.signatory?.transport_manager) === 1);
  const list = usePagedList<AccidentReportListItem>({
    load: async page => asPage((await kind.getReports(page)).data),
  });
  const { renew } = list;
  useOnReturn(renew);

  const keepStatus = useStableCallback((id: number, status: AccidentReportStatus) => {
    list.changeRows(rows => rows.map(row => (row.id === id ? { ...row, status } : row)));
    list.askAgain();
  });
  const renderRow = useCallback(
    (report: AccidentReportListItem, index: number) => (
      <ListingRenderItem
        report={report}
        position={index + 1}
        kind={kind}
        mayApprove={mayApprove}
        onStatusChanged={keepStatus}
        onStatusUnsure={renew}
      />
    ),
    [kind, mayApprove, keepStatus, renew],
  );

  return (
    <ScrollView horizontal contentContainerStyle={styles.table}>
      <View>
        <View style={styles.headings}>
          {columns.map(({ heading, width }) => (
            <ThemedText
              key={heading}
              color={colors.white}
              fontFamily={fonts.ltHeavy}
              textAlign="center"
              width={width}
              style={heading === 'Actions' && styles.actions}
            >
              {heading}
            </ThemedText>
          ))}
        </View>
        {/* No wider than the window while the list is empty: otherwise the message would have to be scrolled to. */}
        <PagedList isWide list={list} renderRow={renderRow} style={!list.rows.length && styles.narrow} />
      </View>
    </ScrollView>
  );
}

export const PersonalAccidentReportsScreen = () => <AccidentReports kind={accidentKinds.personal} />;
export const RoadAccidentReportsScreen = () => <AccidentReports kind={accidentKinds.road} />;

const styles = StyleSheet.create({
  add: { padding: widthRatio(4) },
  table: { flexGrow: 1 },
  headings: { flexDirection: 'row', paddingVertical: spacing(3), backgroundColor: colors.primary },
  actions: { paddingHorizontal: actionsInset, textAlign: 'left' },
  narrow: { width: widthRatio(100) },
});
