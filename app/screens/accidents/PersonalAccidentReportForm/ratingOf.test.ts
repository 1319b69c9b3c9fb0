import { ratingOf } from './ratingOf';

test.each([
  [['', '', ''], '0'],
  [['5', '2', '3'], '30'],
  [['1', '5', '0.5'], '2.5'],
  [['1', '1', '0.3'], '0.3'],
  [['5', '5', '0.07'], '1.75'],
  [['5', '5', '.'], '0'],
])('rates %j as %s', (answers, rating) => expect(ratingOf(answers)).toBe(rating));
