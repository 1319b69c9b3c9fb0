import { extractTextFromImage } from 'expo-text-extractor';

import { recognizeText } from './textRecognition';

jest.mock('expo-text-extractor', () => ({ extractTextFromImage: jest.fn() }));
jest.mock('react-native', () => ({ Platform: { OS: 'android' } }));

test('the first card of an Android phone is read once the phone has what it reads with', async () => {
  jest.useFakeTimers();
  jest
    .mocked(extractTextFromImage)
    .mockRejectedValueOnce(new Error('err'))
    .mockResolvedValue(['DRIVING LICENCE']);
  const reading = recognizeText('file:///cache/card.jpg');
  await jest.advanceTimersByTimeAsync(3000);
  expect((await reading).blocks).toMatchObject([{ text: 'DRIVING LICENCE' }]);
});
