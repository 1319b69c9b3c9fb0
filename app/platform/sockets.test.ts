import { sendUntilTaken } from './sockets';

test.each([
  ['once, when it is taken', [true], 1],
  ['until it is taken', [false, 'ok'], 2],
  ['three times at most', [0, null, '', true], 3],
])('sends what wants an acknowledgement %s', async (_, acknowledgements, times) => {
  const answers = [...acknowledgements];
  const send = jest.fn(async () => answers.shift());
  await sendUntilTaken(send, 3);
  expect(send).toHaveBeenCalledTimes(times);
});
