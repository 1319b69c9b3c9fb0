import { ChatAPIResponseState, type LiveChatMessage } from '@/records/helpCentre';
import { apiInstance } from '@/services/api/apiInstance';
import { checkAppNetwork } from '@/services/checkNetwork/checkAppNetwork';
import { account } from '@/services/testing/accounts';
import { fakeNetwork } from '@/services/testing/fakeNetwork';
import { addAccount, leaveAccount } from '@/store/accounts';

import { outbox } from './outbox';
import { announcements, outgoingOf, savedRow, type Draft } from './outgoing';
import { withUnsent } from './useLiveChat';

jest.mock('@/services/checkNetwork/checkAppNetwork', () => ({ checkAppNetwork: jest.fn() }));

const network = fakeNetwork(apiInstance);
const tom = { id: 11 };
const loaded: LiveChatMessage = {
  id: 36,
  message: 'A long question about the tachograph',
  sender_id: 11,
  status: 2,
  created_at: '2025-03-07T14:00:00Z',
};
const saved = { ...loaded, id: 37, message: 'Help' };
const photo = { uri: 'file:///a.jpg' };
const voice = { kind: 'audio', uri: 'file:///v.m4a', name: '' } as const;
const paper = { kind: 'document', uri: 'file:///d.pdf', name: 'd.pdf' } as const;

beforeEach(() => {
  network.sent = [];
  network.answer = () => ({ body: { status: 200, data: saved } });
  jest.mocked(checkAppNetwork).mockResolvedValue(true);
  addAccount(account(11));
});
// What is left waits for the next test, too.
afterEach(async () => {
  network.answer = () => ({ body: { status: 200, data: saved } });
  addAccount(account(11));
  await Promise.all(outbox.get().map(outbox.send));
  leaveAccount(11);
});

const states = () => outbox.get().map(({ message }) => message.apiSuccess);

it.each<[string, Partial<Draft>, string, string[], string[]]>([
  ['a text', {}, 'save', ['message', 'user_id'], ['ServerSide', 'Server']],
  ['photos', { photos: [photo] }, 'save', ['message', 'user_id', 'images'], ['ServerSide', 'Server']],
  [
    'an answer with a document',
    { mode: { kind: 'Reply', message: loaded }, file: paper },
    'reply',
    ['message', 'user_id', 'document', 'message_id', 'reply_message'],
    ['Server', 'ServerSide'],
  ],
  [
    'a voice note, whatever it answers',
    { mode: { kind: 'Reply', message: loaded }, file: voice },
    'save',
    ['message', 'user_id', 'audio'],
    ['Server', 'ServerSide'],
  ],
  [
    'a correction',
    { mode: { kind: 'Edit', message: loaded } },
    'edit',
    ['message', 'user_id', 'message_id', 'new_message'],
    ['Edit'],
  ],
])('%s goes out in its own form', async (_, draft, save, parts, told) => {
  const sent = outgoingOf({ text: 'Help', photos: [], ...draft }, tom);
  await outbox.send(sent);
  expect(network.sent.map(({ line }) => line)).toEqual([`POST /${save}_ticketing_live_chat`]);
  expect((network.sent[0].body as [string][]).map(([name]) => name)).toEqual(parts);
  expect(outbox.get()).toEqual([]);
  const names = { Server: 'sendTicketingChatToServer', Edit: 'sendEditTicketingChatToServer' };
  expect(announcements(sent, saved).map(([event]) => event)).toEqual(
    told.map(name => names[name as keyof typeof names] ?? 'sendTicketingChatToServerSide'),
  );
});

it.each<[string, () => void]>([
  ['offline', () => jest.mocked(checkAppNetwork).mockResolvedValue(false)],
  ['refused', () => (network.answer = () => ({ body: { status: 422, message: 'No' } }))],
  ['answered without a record', () => (network.answer = () => ({ body: { status: 200 } }))],
])('a message that is %s stays, marked, until it is sent once', async (_, fail) => {
  fail();
  await outbox.send(outgoingOf({ text: 'Help', photos: [] }, tom));
  expect(states()).toEqual([ChatAPIResponseState.Failed]);

  jest.mocked(checkAppNetwork).mockResolvedValue(true);
  network.answer = () => ({ body: { status: 200, data: saved } });
  network.sent = [];
  const onSaved = jest.fn();
  const end = outbox.onSaved(onSaved);
  const [failed] = outbox.get();
  await Promise.all([outbox.send(failed), outbox.send(failed)]);
  end();
  expect(network.sent).toHaveLength(1);
  expect(onSaved).toHaveBeenCalledTimes(1);
  expect(savedRow(failed, saved)).toMatchObject({ id: 37, message: 'Help' });
  expect(outbox.get()).toEqual([]);
});

test('a text whose answer was lost isn’t sent again, but another that says the same is', async () => {
  const write = () => outbox.send({ ...outgoingOf({ text: 'Help', photos: [] }, tom), newestBefore: 36 });
  const [look, post] = ['GET /ticketing_live_chat_history?page=1', 'POST /save_ticketing_live_chat'];
  network.answer = () => 'no answer';
  await write();
  await write();
  const [second, first] = outbox.get();
  const arrived = { ...saved, id: 38 };
  const history = { data: [arrived, loaded], current_page: 1, last_page: 1 };
  network.answer = ({ line }) => ({
    body: { status: 200, data: line === look ? history : { ...saved, id: 39 } },
  });
  network.sent = [];
  expect(await Promise.all([outbox.send(first), outbox.send(second)])).toMatchObject([arrived, { id: 39 }]);
  expect(network.sent.map(({ line }) => line)).toEqual([look, look, post]);
  expect(outbox.get()).toEqual([]);
});

describe('texts that are written one after the other', () => {
  const send = (text: string, more: Partial<Draft> = {}) =>
    outbox.send(outgoingOf({ text, photos: [], ...more }, tom));
  const texts = () => network.sent.map(({ body }) => (body as string[][])[0][1]);
  /** Sends two texts, of which the first waits for its connection check. */
  async function sendTwo() {
    let tell!: (isConnected: boolean) => void;
    jest.mocked(checkAppNetwork).mockReturnValueOnce(new Promise(resolve => (tell = resolve)));
    const sending = Promise.all([send('First'), send('Second')]);
    await new Promise(resolve => setImmediate(resolve));
    return (isConnected: boolean) => {
      tell(isConnected);
      return sending;
    };
  }

  it.each([
    [true, ['Photo', 'First', 'Second']],
    [false, ['Photo', 'Second']],
  ])('keep their order, and go past one that fails; a photo goes beside them', async (isConnected, order) => {
    const endCheck = await sendTwo();
    await send('Photo', { photos: [photo] });
    await endCheck(isConnected);
    expect(texts()).toEqual(order);
    expect(states()).toEqual(isConnected ? [] : [ChatAPIResponseState.Failed]);
  });

  it('never go out under the next account', async () => {
    const endCheck = await sendTwo();
    addAccount(account(12));
    await endCheck(true);
    expect(texts()).toEqual([]);
    expect(states()).toEqual([ChatAPIResponseState.Failed, ChatAPIResponseState.Failed]);
    leaveAccount(12);
  });
});

test('what a refused token has stopped waits for its author, and goes out under nobody else', async () => {
  network.answer = () => ({ status: 401, body: { message: 'Unauthenticated.' } });
  await Promise.all([[], [photo]].map(photos => outbox.send(outgoingOf({ text: 'Help', photos }, tom))));
  addAccount(account(12));
  network.sent = [];
  await Promise.all(outbox.get().map(outbox.send));
  leaveAccount(12);
  expect(network.sent).toEqual([]);
  expect(states()).toEqual([ChatAPIResponseState.Failed, ChatAPIResponseState.Failed]);
});

test('a correction that failed shows on its message, also where that was read', async () => {
  const correction = outgoingOf({ text: 'Short', photos: [], mode: { kind: 'Edit', message: loaded } }, tom);
  network.answer = () => 'no answer';
  const sending = outbox.send(correction);
  const draw = () => withUnsent([loaded], outbox.get(), true);
  expect(draw()).toEqual([{ ...loaded, apiSuccess: ChatAPIResponseState.Pending }]);
  await sending;
  expect(draw()).toEqual([
    { ...loaded, message: 'Short', status: 0, apiSuccess: ChatAPIResponseState.Failed },
  ]);
});
