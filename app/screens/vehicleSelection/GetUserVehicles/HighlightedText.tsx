import { ThemedText, type ThemedTextProps } from '@/components/text/ThemedText';

type Props = ThemedTextProps & { text: string; searchText: string };

const escape = (letter: string) => letter.replace(/[^\w]/g, '\\$&');

/** Splits a text at the search text, without regard to capitals and blanks: every second piece is a match. */
export function cutAtHits(text: string, searchText: string): string[] {
  const letters = [...searchText.replace(/\s/g, '')];
  // A vehicle may have no number.
  if (!letters.length || !text) return [text];
  return text.split(new RegExp(`(${letters.map(escape).join('\\s*')})`, 'i'));
}

/** A text with matches of the search on a yellow background. */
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
