import { act } from 'react';
import { ScrollView } from 'react-native';

import { RefreshControl } from './RefreshControl';

const { createRoot } = require('react-dom/client');
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

/** Pulls the content by so many points, downwards if positive. */
async function pull(way: number) {
  const frame = document.querySelector('[data-testid=rows]')!.parentElement!;
  const touch = (type: string, clientY: number) =>
    act(async () => {
      const event = Object.assign(new Event(type, { cancelable: true }), {
        touches: [{ clientY }],
      });
      frame.dispatchEvent(event);
    });
  await touch('touchstart', 300);
  await touch('touchmove', 300 + way);
  await touch('touchend', 300 + way);
}

test.each([
  ['a list', false, 150, -150],
  ['a list that stands upside down', true, -150, 150],
])('%s is pulled away from its beginning', async (_, inverted, away, back) => {
  const onRefresh = jest.fn();
  const page = document.body.appendChild(document.createElement('div'));
  const root = createRoot(page);
  const control = <RefreshControl refreshing={false} onRefresh={onRefresh} inverted={inverted} />;
  await act(async () => root.render(<ScrollView testID="rows" refreshControl={control} />));
  await pull(back);
  expect(onRefresh).not.toHaveBeenCalled();
  await pull(away);
  expect(onRefresh).toHaveBeenCalledTimes(1);
  await act(async () => root.unmount());
});
