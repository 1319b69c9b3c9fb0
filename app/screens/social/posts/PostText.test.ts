import { runsOf } from './PostText';

const text = '🚛 @tom and @ann_r, thanks';
const tom = { start: 3, end: 7, user_id: 1 };
const ann = { start: 12, end: 18, user_id: 2 };

test.each([
  ['out of order', [ann, tom], ['🚛 ', '@tom*', ' and ', '@ann_r*', ', thanks']],
  ['one within the other', [ann, { ...ann, start: 14 }], ['🚛 @tom and ', '@ann_r*', ', thanks']],
  ['behind the end', [{ start: 90, end: 95, user_id: 3 }], [text]],
  ['none', [], [text]],
])('shows every letter once with mentions %s', (_, mentions, runs) => {
  expect(runsOf(text, mentions).map(run => run.text + (run.user_id ? '*' : ''))).toEqual(runs);
});
