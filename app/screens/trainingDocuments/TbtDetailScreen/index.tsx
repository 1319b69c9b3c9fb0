import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Toggle } from '@/components/inputs/Toggle';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { EmptyListComponent } from '@/components/lists/EmptyListComponent';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { BaseImage } from '@/components/media/BaseImage';
import { PdfDocument } from '@/components/media/PdfDocument';
import { ThemedText } from '@/components/text/ThemedText';
import { useAnswer } from '@/hooks/useAnswer';
import { useOwnRoute } from '@/hooks/useOwnRoute';
import { sayWhyAfter, textAbout, useSave } from '@/hooks/useSave';
import type { screens, ScreenProps } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { signatureOf } from '@/records/account';
import { sameId } from '@/records/common';
import type { TbtDocumentDetail } from '@/records/trainingDocument';
import { signOnce } from '@/services/api';
import { notificationService } from '@/services/notificationService';
import { reportServices } from '@/services/reportServices';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';
import { gap, heightRatio, widthRatio } from '@/theme';
import { quietly } from '@/utils/quietly';

import { AcceptTbtModal } from './AcceptTbtModal';

/** A toolbox talk that a user reads and signs. */
export function TbtDetailScreen({ route }: ScreenProps<typeof screens.tbtDetailScreen>) {
  const { item } = route.params;
  const ownId = useAppSelector(activeUser)?.id;
  // "57-12" is document 57 of user 12.
  const [documentId, joinedUser] = String(item.document_id ?? '').split('-');
  const namedUser = item.user_id ?? (joinedUser || undefined);
  const load = async () =>
    (await reportServices.getTBTDetailById(documentId, namedUser ?? ownId!)).list ?? null;
  const { answer, isLoading, hasFailed, retry } = useAnswer(documentId, load);

  const isAssigned = answer?.document_users?.[0]?.is_assign === 1;
  const isMissing = Boolean(answer) && joinedUser === undefined && !isAssigned;
  useEffect(() => {
    if (isMissing) showAlert('This document is not assigned at the moment');
  }, [isMissing]);

  return (
    <HeaderWithTitleLayout title="TBT PDF" isLoader={isLoading}>
      {hasFailed && <LoadFailure onRefresh={retry} />}
      {!isLoading && !hasFailed && !(answer?.document_file && answer.document_file_url) && (
        <EmptyListComponent />
      )}
      {answer?.document_file && answer.document_file_url && (
        <Talk
          detail={answer}
          title={item.name || 'Toolbox talk'}
          uri={answer.document_file_url}
          isOwn={namedUser === undefined ? isAssigned : sameId(namedUser, ownId)}
          load={load}
        />
      )}
    </HeaderWithTitleLayout>
  );
}

const isSignedIn = (detail: TbtDocumentDetail | null) => detail?.document_users?.[0]?.read_status === 1;

type TalkProps = {
  detail: TbtDocumentDetail;
  title: string;
  uri: string;
  /** The document is assigned to the active user, who alone can sign it. */
  isOwn: boolean;
  /** Loads the details as they are now. */
  load: () => Promise<TbtDocumentDetail | null>;
};

function Talk({ detail, title, uri, isOwn, load }: TalkProps) {
  const user = useAppSelector(activeUser);
  const [isAsking, setIsAsking] = useState(false);
  const [isShown, setIsShown] = useState(false);
  const { isSaving, save } = useSave();
  const { close } = useOwnRoute();
  const { updated_at, name, signature } = detail.document_users?.[0] ?? {};
  const isSigned = isSignedIn(detail);

  function ask(isOpen: boolean) {
    setIsAsking(isOpen);
    if (!user) return;
    const marking = notificationService.changeDocumentStatus(detail.document_id, user.id);
    void quietly(marking, 'The notification of a document could not be marked as read.');
  }

  function begin() {
    if (signatureOf(user)) ask(true);
    else showAlert('Please add your digital signature first');
  }

  const sign = () =>
    save({
      send: () => signOnce(reportServices.updateTBTStatus(detail.id), async () => isSignedIn(await load())),
      onSaved: (_, { isHere, isInFront }) => {
        if (!isHere) return;
        ask(false);
        close();
        showAlert(textAbout(title, 'Successfully Signed', isInFront));
      },
      onRefused: (...refusal) => {
        ask(false);
        sayWhyAfter(`“${title}” was not signed.`)(...refusal);
      },
    });

  return (
    <>
      <PdfDocument uri={uri} style={styles.document} onShown={() => setIsShown(true)} />
      <View style={styles.foot}>
        {isOwn && (
          <Toggle
            label="I have read & understood above document"
            size={52}
            isOn={isSigned || isAsking}
            // A document that couldn't be loaded can't be signed.
            isDisabled={isSigned || !isShown}
            onChange={begin}
            style={styles.toggle}
          />
        )}
        {isSigned && (
          <>
            <ThemedText>Signed At: {updated_at}</ThemedText>
            {signature ? <BaseImage source={{ uri: signature }} /> : null}
            <ThemedText>Signed By: {name}</ThemedText>
          </>
        )}
      </View>
      <AcceptTbtModal
        isVisible={isAsking}
        isLoader={isSaving}
        onCancelPress={() => ask(false)}
        onContinuePress={() => void sign()}
      />
    </>
  );
}

const styles = StyleSheet.create({
  document: { flex: 1 },
  foot: { gap: gap.lines, paddingVertical: heightRatio(1), paddingHorizontal: widthRatio(5) },
  toggle: { justifyContent: 'space-between' },
});
