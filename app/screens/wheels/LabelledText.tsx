import { ThemedText, type ThemedTextProps } from '@/components/text/ThemedText';
import { fonts } from '@/theme';

type Props = Pick<ThemedTextProps, 'fontSize' | 'color'> & {
  /** Ends in what separates it from the value: "Date: ". */
  label: string;
  value: string | number | null | undefined;
};

/** A label and its value in one line. */
export const LabelledText = ({ label, value, ...look }: Props) => (
  <ThemedText {...look}>
    <ThemedText {...look} fontFamily={fonts.ltHeavy}>
      {label}
    </ThemedText>
    {value}
  </ThemedText>
);
