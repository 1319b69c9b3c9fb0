import { StyleSheet, View } from 'react-native';

import { CrossCircleIcon, TickCircleIcon } from '@/components/icons/answerIcons';
import { ThemedText } from '@/components/text/ThemedText';
import type { CheckAnswer, CheckQuestion, YesNo } from '@/records/checks';
import { colors, gap, spacing, widthRatio } from '@/theme';

import { AnswerButton } from '../AnswerButton';
import { isPhotoOnly, mayNotApply, takesReadings } from '../questions';
import { PhotoThumbnail } from '../PhotoThumbnail';
import { UploadImageCard } from '../UploadImageCard';

/** The answer in a row. Without `action`, the question is still open. */
export type RowAnswer = Pick<CheckAnswer, 'action' | 'description' | 'picture'>;

type Props = {
  item: CheckQuestion;
  index: number;
  answer?: RowAnswer;
  onAnswer: (action: YesNo) => void;
  onDescribe: (description: string) => void;
  onUpload: () => void;
  onShowPicture: (address: string) => void;
};

/** Widths of the columns. */
export const columns = [12, 50, 12, 12].map(widthRatio);

const choices = [
  { action: 'yes', label: 'OK', Icon: TickCircleIcon, color: colors.appGreen },
  { action: 'no', label: 'Not OK', Icon: CrossCircleIcon, color: colors.errorRed },
  { action: 'n/a', label: 'N/A', Icon: undefined, color: '#FFA500' },
] as const;

const takesDetails = (question: CheckQuestion, action: RowAnswer['action']) =>
  action === 'no' ||
  (action === 'yes' &&
    (Boolean(question.show_description_on_yes) || takesReadings(question) || isPhotoOnly(question)));

/** A question as a row of the table, with its answer buttons and, if needed, note and photo below. */
export function CheckListSingleItem({ item, index, answer, ...on }: Props) {
  const action = answer?.action;
  const notApplicable = action === 'n/a' ? <ThemedText fontSize="small">n/a</ThemedText> : null;
  const cells = [
    <ThemedText key="number">{index + 1}</ThemedText>,
    <ThemedText key="question">{item.question_text}</ThemedText>,
    action === 'yes' ? <TickCircleIcon width={5} height={5} /> : notApplicable,
    action === 'no' ? <CrossCircleIcon width={5} height={5} /> : notApplicable,
  ];

  return (
    <View style={styles.item}>
      <View style={styles.row}>
        {cells.map((cell, i) => (
          <View key={i} style={[{ width: columns[i] }, i !== 1 && styles.narrow]}>
            {cell}
          </View>
        ))}
      </View>
      <View accessibilityRole="radiogroup" aria-label={item.question_text} style={styles.row}>
        {choices
          .filter(choice => choice.action !== 'n/a' || mayNotApply(item))
          .map(choice => (
            <AnswerButton
              key={choice.action}
              label={choice.label}
              Icon={choice.Icon}
              color={choice.color}
              isChosen={action === choice.action}
              onPress={() => on.onAnswer(choice.action)}
            />
          ))}
      </View>
      {takesDetails(item, action) && (
        <>
          <UploadImageCard
            desc={answer?.description ?? ''}
            setDesc={on.onDescribe}
            onPress={on.onUpload}
            isLoading={false}
            isImageUploadBtn
          />
          {answer?.picture ? <PhotoThumbnail photo={answer.picture} onPress={on.onShowPicture} /> : null}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  item: {
    gap: spacing(2.5),
    paddingVertical: spacing(3),
    borderBottomWidth: 1,
    borderBottomColor: colors.lightGrey,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: gap.lines },
  narrow: { alignItems: 'center' },
});
