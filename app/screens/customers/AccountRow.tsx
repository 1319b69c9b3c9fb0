import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { ReportRow } from '@/components/lists/ReportListFrame/ReportRow';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts } from '@/theme';

type Text = string | null | undefined;

type Props = {
  title: Text;
  status: Text;
  lines: Text[];
  /** Shown in green below the lines. */
  code?: Text;
  onPress: () => void;
  onEdit: () => void;
};

/** A customer or signatory in a list. */
export const AccountRow = ({ title, status, lines, code, onPress, onEdit }: Props) => (
  <ReportRow
    title={
      <>
        {title ?? ''}{' '}
        <ThemedText
          color={status === 'active' ? colors.primaryGreen : colors.errorRed}
          fontFamily={fonts.ltHeavy}
          fontSize="lead"
        >
          ({status ?? ''})
        </ThemedText>
      </>
    }
    lines={[
      ...lines.map((line): [Text] => [line]),
      [
        code && (
          <ThemedText color={colors.primaryGreen} fontFamily={fonts.ltHeavy} fontSize="small">
            {code}
          </ThemedText>
        ),
      ],
    ]}
    onPress={onPress}
    action={<VectorIconBtn name="pencil-alt" size={5} color={colors.primary} onPress={onEdit} />}
  />
);
