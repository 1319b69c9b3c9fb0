import { StyleSheet, View } from 'react-native';

import { LabelText } from '@/components/text/LabelText';
import { ThemedText } from '@/components/text/ThemedText';
import { PreviewImage } from '@/components/media/PreviewImage';
import type { DefectReportDetail } from '@/records/reports';
import { colors, fonts, gap, spacing } from '@/theme';

import { driversWords, type ReportFamily } from '../reportFamilies';

type Props = { item: DefectReportDetail; family: ReportFamily };

/** Questions of two lines come with a tag between them. */
const withLineBreak = (text?: string | null) => text?.replace('<br/>', '\n');

const questionOf = ({ question }: DefectReportDetail) =>
  typeof question === 'object' ? question?.complete_question_text : question;

/** The defect, in the words of the form and of the driver. */
export function DefectWords({ item, family }: Props) {
  const { note, picture } = driversWords[family](item);
  const isClosed = item.status === 'closed';
  return (
    <>
      <View style={[styles.band, isClosed && styles.closed]}>
        <ThemedText
          fontFamily={isClosed ? fonts.ltbold : undefined}
          color={isClosed ? colors.white : undefined}
        >
          {isClosed ? 'Defect Closed:' : 'Defect:'}
        </ThemedText>
        <ThemedText color={isClosed ? colors.white : undefined}>{withLineBreak(questionOf(item))}</ThemedText>
      </View>
      <LabelText>Reason/Driver Notes</LabelText>
      <ThemedText>{item.action === 'n/a' ? 'Not Available' : withLineBreak(note)}</ThemedText>
      {picture ? <PreviewImage uri={picture} label="Photo of the defect" width={90} height={90} /> : null}
    </>
  );
}

const styles = StyleSheet.create({
  band: { gap: gap.lines, padding: spacing(3), borderRadius: 6, backgroundColor: colors.lightGrey },
  closed: { backgroundColor: colors.appGreen },
});
