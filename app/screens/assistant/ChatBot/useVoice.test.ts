import { act, renderHook } from '@testing-library/react-native';

import { showAlert } from '@/platform/dialogs';
import { allowSpeech, openSpeech, type SpeechEvents } from '@/platform/speech';

import { useVoice } from './useVoice';

jest.mock('@/platform/dialogs', () => ({ showAlert: jest.fn() }));
jest.mock('@/platform/speech', () => ({ allowSpeech: jest.fn(async () => true), openSpeech: jest.fn() }));

const engine = { start: jest.fn(), stop: jest.fn(), release: jest.fn() };
let events: SpeechEvents;
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(openSpeech).mockImplementation(given => {
    events = given;
    return engine;
  });
});

const hold = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('it listens while the button is held, and never after it was let go', () => {
  const { result, unmount } = renderHook(() => useVoice({ onHeard: jest.fn(), onEnd: jest.fn() }));

  act(() => result.current.press());
  hold(200);
  act(() => result.current.release());
  hold(1000);
  expect(engine.start).not.toHaveBeenCalled();

  act(() => result.current.press());
  hold(300);
  act(() => events.onStart());
  expect(result.current.isListening).toBe(true);
  act(() => result.current.release());
  expect(engine.stop).toHaveBeenCalledTimes(1);

  // The button is released before the engine is ready.
  act(() => result.current.press());
  hold(300);
  act(() => result.current.release());
  act(() => events.onStart());
  expect(result.current.isListening).toBe(false);
  expect(engine.stop).toHaveBeenCalledTimes(2);

  act(() => result.current.press());
  unmount();
  hold(1000);
  expect(engine.start).toHaveBeenCalledTimes(2);
  expect(engine.release).toHaveBeenCalledTimes(1);
});

test('it ends with what was heard, and not where nothing was: a typed question would go out half done', () => {
  const onEnd = jest.fn();
  renderHook(() => useVoice({ onHeard: jest.fn(), onEnd }));
  act(() => events.onEnd());
  expect(onEnd).not.toHaveBeenCalled();
  act(() => events.onResult(['Tax due?']));
  act(() => events.onEnd());
  act(() => events.onEnd());
  expect(onEnd.mock.calls).toEqual([[['Tax due?']]]);
});

test('who leaves before the permission was refused isn’t told of it elsewhere', async () => {
  jest.mocked(allowSpeech).mockResolvedValue(false);
  const voice = () => renderHook(() => useVoice({ onHeard: jest.fn(), onEnd: jest.fn() }));
  voice().unmount();
  await act(async () => undefined);
  expect(showAlert).not.toHaveBeenCalled();
  voice();
  await act(async () => undefined);
  expect(showAlert).toHaveBeenCalledTimes(1);
});
