import { fonts } from '@/theme';

import { ThemedText, type ThemedTextProps } from './ThemedText';

/** A small heavy label. */
export function LabelText(props: ThemedTextProps) {
  return <ThemedText fontFamily={fonts.ltHeavy} fontSize={12} {...props} />;
}
