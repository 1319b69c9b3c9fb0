import { ExpoSpeechRecognitionModule as engine } from 'expo-speech-recognition';
import { Platform } from 'react-native';

export type SpeechEvents = {
  onStart: () => void;
  /** What was heard, the likeliest first. */
  onResult: (alternatives: string[]) => void;
  onEnd: () => void;
};

export type Speech = {
  start: () => void;
  /** Ends the listening; what was heard until then still comes. */
  stop: () => void;
  /** Lets go of the microphone and tells nothing more. */
  release: () => void;
};

/** iPhones tell what they have heard so far; others wait for the end of a sentence. */
export const hearsWhileSpeaking = Platform.OS === 'ios';

/** Asks for the microphone and, on iPhones, for the recognition, unless both were granted before. */
export async function allowSpeech(): Promise<boolean> {
  const { granted } = await engine.getPermissionsAsync();
  return granted || (await engine.requestPermissionsAsync()).granted;
}

export function openSpeech({ onStart, onResult, onEnd }: SpeechEvents): Speech {
  const listeners = [
    engine.addListener('start', onStart),
    // An iPhone may end with an empty result: what was heard before stays.
    engine.addListener(
      'result',
      ({ results }) => results.length > 0 && onResult(results.map(({ transcript }) => transcript)),
    ),
    // Also reported after a failure.
    engine.addListener('end', onEnd),
  ];
  return {
    // With several guesses the screen would take the last one, the least likely.
    start: () => engine.start({ lang: 'en-US', interimResults: hearsWhileSpeaking, maxAlternatives: 1 }),
    stop: () => engine.stop(),
    release() {
      listeners.forEach(listener => listener.remove());
      engine.abort();
    },
  };
}
