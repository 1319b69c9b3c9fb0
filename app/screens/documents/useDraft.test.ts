import { act, renderHook } from '@testing-library/react-native';

import { useDraft } from './useDraft';

const open = (record?: object) => {
  const { result, unmount } = renderHook(() => useDraft('MOT of AB12 CDE', record, () => 'nothing yet'));
  return {
    draft: () => result.current[0],
    enter: (text: string) => act(async () => result.current[1](text)),
    keep: () => result.current[2](),
    leave: unmount,
  };
};

test('what was refused outlasts a visit in which no form could be shown', async () => {
  const form = open({});
  await form.enter('the paper');
  form.leave();
  form.keep();

  // The record couldn't be loaded.
  open().leave();
  const next = open({});
  expect(next.draft()).toBe('the paper');
  next.leave();
  expect(open({}).draft()).toBe('nothing yet');
});
