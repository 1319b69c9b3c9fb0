import type { TextBlock } from '@/platform/textRecognition';

import { findMultipleNearMatches, findNearMatch } from './nearMatches';

const block = (text: string): TextBlock => ({ text });

test.each([
  ['DR1VER CARD', 'Driver Card', 96.36],
  ['DRIVING LICENCE', 'DRIVING LICENSE', 97.33],
  ['DRIVING LICENCE', "DRIVER'S LICENCE", undefined],
  ['card card', 'card', 137.78],
  ['A', 'A', 100],
  ['Please return to', 'Please return to:', 100],
  // A slash joins two words into one.
  ['Please return to', 'A se returna/Please return to:', undefined],
  // Without special characters, nothing is left of either text.
  ['***', ':', undefined],
])('"%s" against "%s" scores %s', (text, phrase, score) => {
  const { isMatch, matches } = findMultipleNearMatches([block(text)], [phrase]);
  expect(isMatch).toBe(score !== undefined);
  expect(matches.map(match => Number(match.similarity.toFixed(2)))).toEqual(score ? [score] : []);
});

test('a clear phrase is found in its block, its line and its word, the best match first', () => {
  const blocks = [
    block('Drivr Card'),
    { text: 'CPC', lines: [{ text: 'CPC', elements: [{ text: 'CPC' }] }] },
  ] satisfies TextBlock[];
  const { matches } = findMultipleNearMatches(blocks, ['Driver Card', 'CPC']);
  expect(matches.map(match => match.objectText)).toEqual(['CPC', 'CPC', 'CPC', 'Drivr Card']);
});

test('the nearest text is the first of the best', () => {
  const blocks = ['Qualification', 'Driver card', 'driver card'].map(block);
  expect(findNearMatch(blocks, 'Driver Card')).toEqual({
    matchedText: 'Driver card',
    similarity: 100,
    isMatch: true,
  });
  expect(findNearMatch([], 'Driver Card')).toEqual({ matchedText: null, similarity: 0, isMatch: false });
});
