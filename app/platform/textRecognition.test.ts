import { extractTextFromImage } from 'expo-text-extractor';
import { Platform } from 'react-native';

import { recognizeText } from './textRecognition';

jest.mock('expo-text-extractor', () => ({ extractTextFromImage: jest.fn() }));

test('the first card of an Android phone is read once the phone has what it reads with', async () => {
  jest.useFakeTimers();
  jest.replaceProperty(Platform, 'OS', 'android');
  jest
    .mocked(extractTextFromImage)
    .mockRejectedValueOnce(new Error('err'))
    .mockResolvedValue(['DRIVING LICENCE']);
  const reading = recognizeText('file:///cache/card.jpg');
  await jest.advanceTimersByTimeAsync(3000);
  expect((await reading).blocks).toMatchObject([{ text: 'DRIVING LICENCE' }]);
});
