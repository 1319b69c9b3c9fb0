import { ThemedText, type ThemedTextProps } from '@/components/text/ThemedText';
import { fonts } from '@/theme';

type Props = Pick<ThemedTextProps, 'fontSize' | 'color'> & {
  /** With what parts it from the value: "Date: ". */
  label: string;
  value: string | number | null | undefined;
};

/** A value after its label, in one line. */
export const LabelledText = ({ label, value, ...look }: Props) => (
  <ThemedText {...look}>
    <ThemedText {...look} fontFamily={fonts.ltHeavy}>
      {label}
    </ThemedText>
    {value}
  </ThemedText>
);
