import type { TextBlock } from '@/platform/textRecognition';
import { removeSpecialCharactersInWholeValue } from '@/utils/texts';

/** A recognised text that resembles a phrase. `similarity` begins at 0, and can be above 100 if words are repeated. */
export type NearMatch = { objectText: string; matchedTarget: string; similarity: number };

export type NearMatchResult = { isMatch: boolean; matches: NearMatch[] };

export type BestNearMatch = { matchedText: string | null; isMatch: boolean; similarity: number };

/** In percent: words that are this similar count as the same, and so do texts. */
const alike = 70;

/** All recognised texts: blocks, lines and single words. */
const collectTexts = (blocks: TextBlock[]): string[] =>
  blocks
    .flatMap(({ text, lines = [] }) => [
      text,
      ...lines.flatMap(line => [line.text, ...(line.elements ?? []).map(element => element.text)]),
    ])
    .filter(Boolean);

const clean = (text: string) => removeSpecialCharactersInWholeValue(text.toLowerCase());
const wordsOf = (text: string) => clean(text).split(/\s+/);

/** How many letters must be changed, added or removed to turn one text into the other. */
function levenshteinDistance(a: string, b: string): number {
  let above = Array.from({ length: b.length + 1 }, (_, column) => column);
  for (let row = 1; row <= a.length; row++) {
    const distances = [row];
    for (let column = 1; column <= b.length; column++) {
      const changed = above[column - 1] + (a[row - 1] === b[column - 1] ? 0 : 1);
      distances.push(Math.min(changed, above[column] + 1, distances[column - 1] + 1));
    }
    above = distances;
  }
  return above[b.length];
}

/** In percent. NaN for two empty texts, which never count as similar. */
function similarity(a: string, b: string): number {
  const distance = levenshteinDistance(a.toLowerCase(), b.toLowerCase());
  return 100 * (1 - distance / Math.max(a.length, b.length));
}

/** The highest similarity that is possible with these lengths. Saves most comparisons, which are slow on a phone. */
const mostSimilarity = (a: string, b: string) =>
  (100 * Math.min(a.length, b.length)) / Math.max(a.length, b.length);

type Test = (similarity: number) => boolean;

/** How many words of the phrase occur in the text, in percent. */
function wordShare(words: string[], phrase: string[], isAlike: Test): number {
  const isWanted = (word: string) =>
    phrase.some(wanted => isAlike(mostSimilarity(word, wanted)) && isAlike(similarity(word, wanted)));
  const found = words.filter(isWanted);
  return (100 * found.length) / phrase.length;
}

const scoreOf = (share: number, whole: number) => 0.6 * share + 0.4 * whole;

/**
 * All recognised texts that resemble one of the phrases, the most similar first. Exact matches are rare, since recognition
 * confuses letters.
 */
export function findMultipleNearMatches(
  blocks: TextBlock[],
  phrases: string[],
  threshold = alike,
  wordThreshold = alike,
): NearMatchResult {
  const targets = phrases.map(phrase => ({ phrase, whole: clean(phrase), words: wordsOf(phrase) }));

  const matches = collectTexts(blocks)
    .flatMap(text => {
      const [whole, words] = [clean(text), wordsOf(text)];
      return targets.map(target => {
        const share = wordShare(words, target.words, score => score >= wordThreshold);
        const mostScore = scoreOf(share, mostSimilarity(whole, target.whole));
        return {
          objectText: text,
          matchedTarget: target.phrase,
          similarity: mostScore < threshold ? 0 : scoreOf(share, similarity(whole, target.whole)),
        };
      });
    })
    .filter(match => match.similarity >= threshold)
    .sort((a, b) => b.similarity - a.similarity);

  return { isMatch: matches.length > 0, matches };
}

/** The recognised text that is most similar to the phrase. */
export function findNearMatch(blocks: TextBlock[], phrase: string, threshold = alike): BestNearMatch {
  const target = wordsOf(phrase);
  let best: Omit<BestNearMatch, 'isMatch'> = { matchedText: null, similarity: 0 };
  for (const text of collectTexts(blocks)) {
    const share = wordShare(wordsOf(text), target, score => score > alike);
    const score = scoreOf(share, similarity(phrase, text));
    if (score > best.similarity) best = { matchedText: text, similarity: score };
  }
  return { ...best, isMatch: best.similarity >= threshold };
}
