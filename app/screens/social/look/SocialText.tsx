import { ThemedText, type ThemedTextProps } from '@/components/text/ThemedText';

import { usePalette, type ColorName } from './palette';

export type SocialTextProps = Omit<ThemedTextProps, 'color' | 'bg'> & {
  color?: ColorName;
};

/** The text of the network's screens, readable in both modes. */
export function SocialText({ color = 'text', ...text }: SocialTextProps) {
  return <ThemedText {...text} color={usePalette()[color]} />;
}
