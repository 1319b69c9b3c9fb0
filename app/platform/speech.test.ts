import { ExpoSpeechRecognitionModule as engine } from 'expo-speech-recognition';

import { openSpeech } from './speech';

jest.mock('expo-speech-recognition', () => ({
  ExpoSpeechRecognitionModule: { addListener: jest.fn(), start: jest.fn() },
}));

test('the likeliest guess is heard, and an empty result at the end doesn’t take it away', () => {
  const onResult = jest.fn();
  const speech = openSpeech({ onStart: jest.fn(), onResult, onEnd: jest.fn() });
  speech.start();
  expect(engine.start).toHaveBeenCalledWith(expect.objectContaining({ maxAlternatives: 1 }));

  const listeners = jest.mocked(engine.addListener).mock.calls as unknown as [
    string,
    (event: object) => void,
  ][];
  const [, tell] = listeners.find(([event]) => event === 'result')!;
  tell({ isFinal: true, results: [{ transcript: 'Tax due?' }] });
  tell({ isFinal: true, results: [] });
  expect(onResult.mock.calls).toEqual([[['Tax due?']]]);
});
