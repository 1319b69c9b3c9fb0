import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { EmptyListComponent } from '@/components/lists/EmptyListComponent';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { BaseImage } from '@/components/media/BaseImage';
import { PdfDocument } from '@/components/media/PdfDocument';
import { ThemedText } from '@/components/text/ThemedText';
import { RoundTickBox } from '@/components/inputs/RoundTickBox';
import { useAnswer } from '@/hooks/useAnswer';
import { useOwnRoute } from '@/hooks/useOwnRoute';
import { sayWhyAfter, useSave } from '@/hooks/useSave';
import { screens, type ScreenProps } from '@/navigation';
import { toasting } from '@/platform/toasts';
import type { Id } from '@/records/common';
import type { InductionPack } from '@/records/induction';
import { inductionService } from '@/services/inductionService';
import { useAppSelector } from '@/store/hooks';
import { activeCompany } from '@/store/selectors';
import { colors, controlHeight, gap, heightRatio, widthRatio } from '@/theme';

import { isAgreement, isForm } from '../packKinds';
import { TitleBand } from '../TitleBand';
import { agreementOf } from './agreements';

/** A document or agreement that a driver reads to its end and signs. Managers can see it when it is signed. */
export function InductionFormViewerScreen({ route }: ScreenProps<typeof screens.inductinFormViewer>) {
  const { id, userIdParam } = route.params ?? {};
  const { replace } = useOwnRoute();
  const { answer, isLoading, hasFailed, retry } = useAnswer(
    id,
    async () => (await inductionService.getSingleInductionFormDetail(id!, userIdParam)).data ?? null,
  );

  // Forms are shown on a screen of their own.
  const isFilledIn = Boolean(answer && userIdParam && isForm(answer.sort_id));
  const showForm = useEffectEvent(({ id: packId, sort_id }: InductionPack) =>
    replace(screens.inductionHtmlFormViewer, {
      id: packId,
      induction_pack_id: sort_id,
      is_signed: true,
      userIdParam,
    }),
  );
  useEffect(() => {
    if (isFilledIn) showForm(answer!);
  }, [isFilledIn, answer]);

  return (
    <HeaderWithTitleLayout isLoader={isLoading || isFilledIn}>
      {hasFailed && <LoadFailure onRefresh={retry} />}
      {!isLoading && !hasFailed && !answer && <EmptyListComponent />}
      {answer && !isFilledIn && <Pack pack={answer} id={id!} isOwn={!userIdParam} />}
    </HeaderWithTitleLayout>
  );
}

type PackProps = { pack: InductionPack; id: Id; isOwn: boolean };

function Pack({ pack, id, isOwn }: PackProps) {
  const { sort_id, title, document_file, document_file_url, driver_signature } = pack;
  const isSigned = Boolean(pack.is_signed);
  const [isTicked, setIsTicked] = useState(false);
  const [{ page, pages }, setPlace] = useState({ page: 1, pages: 0 });
  const isAtEnd = isAgreement(sort_id) || page === pages;
  const { isSaving, save } = useSave();
  const { close } = useOwnRoute();

  const sign = () =>
    save({
      send: () => inductionService.saveInductionPackForm(id),
      onSaved(words, { isHere }) {
        toasting.showToast(words);
        if (isHere) close();
      },
      onRefused: sayWhyAfter(`“${title}” was not signed.`),
    });

  const acceptance = (
    <View style={styles.acceptance}>
      {isSigned && driver_signature ? <BaseImage source={{ uri: driver_signature }} /> : null}
      <RoundTickBox
        text="I have received and reviewed this document, and I agree to comply with its content."
        isChecked={isTicked || isSigned}
        isDisabled={isSigned || !isOwn || isSaving}
        onChange={setIsTicked}
      />
    </View>
  );

  return (
    <>
      {isAgreement(sort_id) ? (
        <ScrollView style={styles.document}>
          <Agreement kind={sort_id} />
          {acceptance}
        </ScrollView>
      ) : (
        <>
          <TitleBand title={title} />
          <View style={styles.document}>
            {document_file && document_file_url ? (
              <PdfDocument
                uri={document_file_url}
                style={styles.document}
                onPage={(shown, count) => setPlace({ page: shown, pages: count })}
              />
            ) : (
              <EmptyListComponent />
            )}
          </View>
          {isOwn && !isSigned && pages > 1 && (
            <ThemedText color={colors.textGrey} fontSize="small" style={styles.place}>
              Page {page} of {pages}. You can save on the last page.
            </ThemedText>
          )}
          {acceptance}
        </>
      )}
      {isOwn && !isSigned && (
        <View style={styles.foot}>
          {isTicked && (
            <ButtonWidget
              w={90}
              fontSize="heading"
              isDisabled={!isAtEnd}
              isLoading={isSaving}
              onPress={() => void sign()}
            >
              Save
            </ButtonWidget>
          )}
        </View>
      )}
    </>
  );
}

function Agreement({ kind }: { kind: string }) {
  const company = useAppSelector(activeCompany)?.company_name;
  const { title, paragraphs } = agreementOf(kind, company);
  return (
    <>
      <TitleBand title={title} />
      <View style={styles.text}>
        {paragraphs.map((paragraph, place) => {
          const [mark, text] = typeof paragraph === 'string' ? ['', paragraph] : paragraph;
          return (
            <View key={place} style={styles.paragraph}>
              {mark ? <ThemedText style={styles.mark}>{mark}</ThemedText> : null}
              <ThemedText color={colors.darkCharcol} style={styles.words}>
                {text}
              </ThemedText>
            </View>
          );
        })}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  document: { flex: 1 },
  place: { paddingTop: heightRatio(1), paddingHorizontal: widthRatio(5) },
  acceptance: {
    gap: gap.lines,
    paddingVertical: heightRatio(1),
    paddingHorizontal: widthRatio(5),
  },
  // Leaves room for the button before it appears: otherwise the document would shrink, and its end would be out of view.
  foot: { alignItems: 'center', minHeight: controlHeight(6), marginBottom: heightRatio(1.5) },
  text: { gap: gap.parts, padding: widthRatio(5) },
  paragraph: { flexDirection: 'row' },
  mark: { width: widthRatio(8) },
  words: { flex: 1 },
});
