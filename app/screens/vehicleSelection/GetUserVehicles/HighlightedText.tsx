import { ThemedText, type ThemedTextProps } from '@/components/text/ThemedText';

type Props = ThemedTextProps & { text: string; searchText: string };

const escape = (letter: string) => letter.replace(/[^\w]/g, '\\$&');

/** The text cut at what was searched for, in capitals or not, with blanks or without: every second piece is a hit. */
export function cutAtHits(text: string, searchText: string): string[] {
  const letters = [...searchText.replace(/\s/g, '')];
  if (!letters.length) return [text];
  return text.split(new RegExp(`(${letters.map(escape).join('\\s*')})`, 'i'));
}

/** A text in which what was searched for has a yellow background. */
export const HighlightedText = ({ text, searchText, ...look }: Props) => (
  <ThemedText {...look}>
    {cutAtHits(text, searchText).map((piece, index) =>
      index % 2 ? (
        <ThemedText key={index} {...look} bg="#FFE14D">
          {piece}
        </ThemedText>
      ) : (
        piece
      ),
    )}
  </ThemedText>
);
