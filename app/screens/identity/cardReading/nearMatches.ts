import type { TextBlock } from '@/platform/textRecognition';
import { removeSpecialCharactersInWholeValue } from '@/utils/texts';

/** A recognised text that resembles a phrase. Scores begin at 0; repeated words lift them above 100. */
export type NearMatch = { objectText: string; matchedTarget: string; similarity: number };

export type NearMatchResult = { isMatch: boolean; matches: NearMatch[] };

export type BestNearMatch = { matchedText: string | null; isMatch: boolean; similarity: number };

/** From here on, in percent, words are taken for the same one, and texts for the phrase. */
const alike = 70;

/** A word comes up to three times: within its block, within its line and by itself. */
const collectTexts = (blocks: TextBlock[]): string[] =>
  blocks
    .flatMap(({ text, lines = [] }) => [
      text,
      ...lines.flatMap(line => [line.text, ...(line.elements ?? []).map(element => element.text)]),
    ])
    .filter(Boolean);

const clean = (text: string) => removeSpecialCharactersInWholeValue(text.toLowerCase());
const wordsOf = (text: string) => clean(text).split(/\s+/);

/** How many letters have to be changed, added or dropped to make one text of the other. */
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

/** In percent; no number for two empty texts, so that they never count as alike. */
function similarity(a: string, b: string): number {
  const distance = levenshteinDistance(a.toLowerCase(), b.toLowerCase());
  return 100 * (1 - distance / Math.max(a.length, b.length));
}

/** The most that their lengths allow. It spares most pairs of texts the comparison, which takes a phone long. */
const mostSimilarity = (a: string, b: string) =>
  (100 * Math.min(a.length, b.length)) / Math.max(a.length, b.length);

type Test = (similarity: number) => boolean;

/** How many of the text's words stand in the phrase, in percent of the phrase's words. */
function wordShare(words: string[], phrase: string[], isAlike: Test): number {
  const isWanted = (word: string) =>
    phrase.some(wanted => isAlike(mostSimilarity(word, wanted)) && isAlike(similarity(word, wanted)));
  const found = words.filter(isWanted);
  return (100 * found.length) / phrase.length;
}

const scoreOf = (share: number, whole: number) => 0.6 * share + 0.4 * whole;

/** Every recognised text that resembles one of the phrases, the most alike first. Recognition confuses letters. */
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

/** The recognised text that resembles the phrase most. */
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
