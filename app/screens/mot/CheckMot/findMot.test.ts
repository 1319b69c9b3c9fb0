import { longestWait } from '@/services/api';
import { apiInstance } from '@/services/api/apiInstance';

import { findMot } from './findMot';

test('keeps nobody longer for its two requests than for one, when nothing answers', async () => {
  jest.useFakeTimers();
  apiInstance.defaults.adapter = ({ signal }) =>
    new Promise((_, reject) => signal!.addEventListener!('abort', () => reject(new Error('given up'))));
  const onEnd = jest.fn();
  findMot('AB12 CDE').catch(onEnd);
  await jest.advanceTimersByTimeAsync(longestWait);
  expect(onEnd).toHaveBeenCalled();
  jest.useRealTimers();
});
