import { ScrollView, StyleSheet, View } from 'react-native';

import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { BaseImage } from '@/components/media/BaseImage';
import { HeadingBar } from '@/components/text/HeadingBar';
import { ThemedText } from '@/components/text/ThemedText';
import { RoundTickBox } from '@/components/inputs/RoundTickBox';
import { useAnswer } from '@/hooks/useAnswer';
import type { screens, ScreenProps } from '@/navigation';
import { signatureOf } from '@/records/account';
import type { InductionValues } from '@/records/induction';
import { inductionService } from '@/services/inductionService';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';
import { colors, fonts, gap, heightRatio, spacing, widthRatio } from '@/theme';

import { TitleBand } from '../TitleBand';
import { tables, type FormTable } from './tables';

/** A signed form with its answers. */
export function InductionHTMLFormViewer({ route }: ScreenProps<typeof screens.inductionHtmlFormViewer>) {
  const { id, induction_pack_id, is_signed, userIdParam } = route.params;
  const { answer, isLoading, hasFailed, retry } = useAnswer(id, () =>
    inductionService.getInductionPackForm(id, userIdParam),
  );
  const table = tables[String(induction_pack_id)];
  // The signature is the active user's, so it only belongs below their own answers.
  const signature = useAppSelector(state => signatureOf(activeUser(state)));

  return (
    <HeaderWithTitleLayout isLoader={isLoading}>
      {hasFailed && <LoadFailure onRefresh={retry} />}
      {answer && (
        <ScrollView contentContainerStyle={styles.page}>
          {table && <Tables {...table} values={answer} />}
          <View style={styles.acceptance}>
            {is_signed && !userIdParam && signature ? <BaseImage source={{ uri: signature }} /> : null}
            <RoundTickBox
              text="I have received and reviewed this document , and I agree to comply with its content."
              isChecked={Boolean(is_signed)}
              isDisabled
              onChange={() => undefined}
            />
          </View>
        </ScrollView>
      )}
    </HeaderWithTitleLayout>
  );
}

const Tables = ({ title, remark, sections, values }: FormTable & { values: InductionValues }) => (
  <>
    <TitleBand title={title} />
    <Remark text={remark} />
    {sections.map(({ heading, subheading, rows, remark: end }, place) => (
      <View key={place} style={styles.section}>
        {heading && <HeadingBar title={heading} />}
        {subheading && <ThemedText fontFamily={fonts.ltHeavy}>{subheading}</ThemedText>}
        {rows && (
          <View style={styles.table}>
            {rows.map(([label, ...cells], row) => {
              const look = cells.length > 1 ? narrow : wide;
              return (
                <View key={row} style={styles.row}>
                  {label && (
                    <ThemedText fontFamily={fonts.ltHeavy} {...look}>
                      {label}
                    </ThemedText>
                  )}
                  {cells.map((cell, column) => (
                    <ThemedText key={column} {...look}>
                      {cell(values)}
                    </ThemedText>
                  ))}
                </View>
              );
            })}
          </View>
        )}
        <Remark text={end} />
      </View>
    ))}
  </>
);

const Remark = ({ text }: { text?: string }) =>
  text ? (
    <ThemedText color={colors.textGrey} fontSize="small" style={styles.remark}>
      {text}
    </ThemedText>
  ) : null;

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: gap.blocks, paddingBottom: heightRatio(3) },
  section: { gap: gap.words, width: widthRatio(90) },
  table: { borderTopWidth: 1, borderLeftWidth: 1, borderColor: colors.borderGrey },
  row: { flexDirection: 'row' },
  cell: {
    flex: 1,
    // Makes the columns of all rows equally wide.
    minWidth: 0,
    padding: spacing(2),
    borderRightWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.borderGrey,
  },
  narrowCell: { paddingHorizontal: spacing(1) },
  remark: { width: widthRatio(90) },
  acceptance: { gap: gap.words, width: widthRatio(90) },
});

const wide = { fontSize: 13, style: styles.cell };
/** Small enough for "Occupations" in four columns on a small phone. */
const narrow = { fontSize: 12, style: [styles.cell, styles.narrowCell] };
