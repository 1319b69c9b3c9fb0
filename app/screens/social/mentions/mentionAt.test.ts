import { markedRuns, mentionAt, withMention } from './mentionAt';

/** "|" is the cursor. */
const at = (marked: string): [text: string, cursor: number] => [marked.replace('|', ''), marked.indexOf('|')];

test.each([
  ['hi @|', ''],
  ['hi @jo|', 'jo'],
  ['hi @j|o', 'j'],
  ['tom@fleet|', 'fleet'],
  ['hi @jo |', undefined],
  ['hi |@jo', undefined],
  ['|@jo', undefined],
  ['hi|', undefined],
])('in "%s" the name %p is being typed', (marked, word) => {
  expect(mentionAt(...at(marked))).toBe(word);
});

test.each([
  ['hi @jo|', 'hi @john_smith|'],
  ['hi @jo| there', 'hi @john_smith| there'],
  ['hi @j|o there', 'hi @john_smith| o there'],
  ['@tom @jo|\nbye', '@tom @john_smith|\nbye'],
])('in "%s" a choice gives "%s"', (marked, changed) => {
  const [text, cursor] = at(changed);
  expect(withMention(...at(marked), 'john_smith')).toEqual({ text, cursor });
});

test.each([
  ['annan', 'an', ['', 'an', 'n', 'an', '']],
  ['ANNA', 'an', ['', 'AN', 'NA']],
  ['axb', 'a.b', ['axb']],
  ['tom', '', ['tom']],
])('marks in "%s" what was typed: "%s"', (name, typed, runs) => {
  expect(markedRuns(name, typed)).toEqual(runs);
});
