import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { ScreenInFront } from '@/platform/screenWindows';
import { toasts } from '@/platform/toasts';
import { apiInstance } from '@/services/api/apiInstance';
import { fakeNetwork, type FakeAnswer } from '@/services/testing/fakeNetwork';
import { widthRatio } from '@/theme';

import { AiAssistantButton } from './AiAssistantButton';
import { restingPlace } from './draggable';

jest.useFakeTimers();
const network = fakeNetwork(apiInstance);
const open = jest.fn();

const buttonWith = (ai_policy: unknown, isInFront = true) => (
  <ScreenInFront value={isInFront}>
    <AiAssistantButton
      activeUserData={{ user: { id: 1, ai_policy: ai_policy as number } }}
      onPress={open}
      OnScrollDisable={() => undefined}
      OnPanRelease={() => undefined}
    />
  </ScreenInFront>
);
function pressButton(ai_policy: unknown) {
  open.mockClear();
  render(buttonWith(ai_policy));
  fireEvent.press(screen.getByLabelText('RUVO AI Assistant'));
}
const agree = () => fireEvent.press(screen.getByRole('checkbox'));
const press = (name: string) => act(async () => fireEvent.press(screen.getByText(name)));

test.each([
  [1, true],
  [undefined, true],
  [null, true],
  [0, false],
  ['0', false],
  [false, false],
  ['', false],
])('with the policy %p the assistant opens at once: %p', (policy, opens) => {
  pressButton(policy);
  expect([open.mock.calls.length === 1, screen.queryByText('I Accept') === null]).toEqual([opens, opens]);
});

test('once the terms are accepted, the assistant opens', async () => {
  network.sent = [];
  pressButton(0);
  await press('I Accept');
  expect(network.sent).toEqual([]);

  agree();
  await press('I Accept');
  expect(network.sent[0]).toMatchObject({ line: 'POST /check-ai-policy', body: undefined });
  expect(open).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('I Accept')).toBeNull();
});

test('terms that are accepted while a notification is read aren’t asked for again', async () => {
  network.answer = () => ({ body: { status: 200 } });
  pressButton(0);
  agree();
  fireEvent.press(screen.getByText('I Accept'));
  await act(async () => screen.rerender(buttonWith(0, false)));
  screen.rerender(buttonWith(0));
  expect([open.mock.calls.length, screen.queryByText('I Accept') === null]).toEqual([0, true]);
});

test.each<[string, FakeAnswer]>([
  ['a refusal', { body: { status: 400 } }],
  ['a lost connection', 'no answer'],
])('after %s the terms stay open, agreed to, and can be declined', async (_, answer) => {
  toasts.set([]);
  network.answer = () => answer;
  pressButton(0);
  agree();
  await press('I Accept');
  expect([open.mock.calls.length, toasts.get().length]).toEqual([0, 1]);
  expect(screen.getByRole('checkbox')).toBeChecked();

  await press('I Decline');
  fireEvent.press(screen.getByLabelText('RUVO AI Assistant'));
  expect(screen.getByRole('checkbox')).not.toBeChecked();
});

test.each([
  ['stays where it is put', [100, -300], [100, -300]],
  ['comes back from the left edge', [-31, 0], [-10, 0]],
  ['comes back from the right edge', [widthRatio(80) + 1, 0], [-10, 0]],
  ['comes back from below', [0, 51], [0, 30]],
  ['comes back from above', [0, -600], [0, 30]],
])('the button %s', (_, [x, y], [restX, restY]) => {
  expect(restingPlace({ x, y })).toEqual({ x: restX, y: restY });
});
