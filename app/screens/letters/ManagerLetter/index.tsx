import type { ReactElement } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { TransportManagerChoice } from '@/components/inputs/TransportManagerChoice';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { FactsGrid, type Fact } from '@/components/lists/FactsGrid';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { PdfDocument } from '@/components/media/PdfDocument';
import { TextBadge } from '@/components/text/TextBadge';
import { useAnswer } from '@/hooks/useAnswer';
import { useOwnRoute } from '@/hooks/useOwnRoute';
import { openPopup } from '@/platform/toasts';
import type { Id } from '@/records/common';
import type { IssuedLetter, LetterIssueResponse, SignatoryChoice } from '@/records/infringements';
import { heightRatio, spacing, widthRatio } from '@/theme';
import { fullName } from '@/utils/texts';

type Props = {
  id: Id;
  titleOf: (letter?: LetterIssueResponse) => string | undefined;
  load: (id: Id) => Promise<LetterIssueResponse>;
  /** Facts that stand above an issued letter. */
  factsOf?: (issued: IssuedLetter) => Fact[];
  /** Draws the form for a new letter. `isIssued` asks the back end whether there is one by now. */
  compose: (letter: LetterIssueResponse, isIssued: () => Promise<boolean>) => ReactElement;
};

/** A letter from the transport manager to a driver. The back end tells whether it was issued, or can be written. */
export function ManagerLetter({ id, titleOf, load, factsOf, compose }: Props) {
  const { answer: letter, isLoading, hasFailed, retry } = useAnswer(id, () => load(id));
  const { close } = useOwnRoute();

  function viewOf(shown: LetterIssueResponse): ReactElement {
    switch (String(shown.msg_key)) {
      case '0': {
        const issued = (shown.data ?? {}) as IssuedLetter;
        return (
          <>
            <TextBadge>Already Issued</TextBadge>
            {factsOf && (
              <ScrollView style={styles.facts} contentContainerStyle={styles.factsText}>
                <FactsGrid facts={factsOf(issued)} />
              </ScrollView>
            )}
            {issued.document_url ? (
              <PdfDocument uri={issued.document_url} style={styles.document} />
            ) : (
              <LoadFailure onRefresh={retry} />
            )}
          </>
        );
      }
      case '1':
        return compose(shown, async () => String((await load(id)).msg_key) === '0');
      case '2':
        return (
          <TransportManagerChoice
            managers={((shown.data ?? []) as SignatoryChoice[]).map(manager => ({
              id: manager.id,
              name: fullName(manager),
            }))}
            onNamed={({ isHere, isInFront }) => {
              const description = isInFront
                ? 'Successfully sent to transport manager'
                : 'The transport manager was named';
              openPopup({ title: 'Success', description, status: 'success' });
              if (isHere) close();
            }}
            onRefused={why => openPopup({ title: 'Error', description: why, status: 'error' })}
          />
        );
      case '3':
        return <TextBadge>Notification letter pending from driver side!</TextBadge>;
      default:
        return <LoadFailure onRefresh={retry} />;
    }
  }

  return (
    <HeaderWithTitleLayout title={titleOf(letter)} isLoader={isLoading}>
      {letter && viewOf(letter)}
      {hasFailed && <LoadFailure onRefresh={retry} />}
    </HeaderWithTitleLayout>
  );
}

const styles = StyleSheet.create({
  // Limited, so that a long comment leaves room for the letter.
  facts: { flexGrow: 0, maxHeight: heightRatio(25) },
  factsText: { paddingHorizontal: widthRatio(4), paddingVertical: spacing(3) },
  document: { flex: 1 },
});
