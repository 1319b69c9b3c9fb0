import type { Speech, SpeechEvents } from './speech';

export type { Speech, SpeechEvents };

export const hearsWhileSpeaking = false;

/** The browser asks when it begins to listen. */
export const allowSpeech = async (): Promise<boolean> => true;

type Heard = { results: ArrayLike<ArrayLike<{ transcript: string }>> };
type Recognition = {
  lang: string;
  onstart?: (() => void) | null;
  onresult?: ((heard: Heard) => void) | null;
  onend?: (() => void) | null;
  start(): void;
  stop(): void;
  abort(): void;
};

/** Not every browser can listen; in the others nothing happens. */
const recognitionOf = () =>
  (window as { webkitSpeechRecognition?: new () => Recognition }).webkitSpeechRecognition;

export function openSpeech({ onStart, onResult, onEnd }: SpeechEvents): Speech {
  const Engine = recognitionOf();
  const engine = Engine && new Engine();
  if (engine) {
    engine.lang = 'en-US';
    engine.onstart = onStart;
    engine.onresult = ({ results }) =>
      onResult(Array.from(results[results.length - 1], ({ transcript }) => transcript));
    engine.onend = onEnd;
  }
  return {
    start: () => engine?.start(),
    stop: () => engine?.stop(),
    release() {
      if (!engine) return;
      engine.onstart = engine.onresult = engine.onend = null;
      engine.abort();
    },
  };
}
