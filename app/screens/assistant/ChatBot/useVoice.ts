import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { showAlert } from '@/platform/dialogs';
import { openAppSettings } from '@/platform/links';
import { allowSpeech, openSpeech, type Speech } from '@/platform/speech';

const holdMs = 300;

async function askPermission(isLeft: () => boolean) {
  const isAllowed = await allowSpeech().catch(() => true);
  if (isAllowed || isLeft()) return;
  showAlert(
    'Permission Required',
    'Microphone and speech recognition permissions are required to use the voice feature. Please enable them in your app settings.',
    [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Open Settings', onPress: openAppSettings },
    ],
  );
}

type Options = {
  onHeard: (alternatives: string[]) => void;
  /** Called at the end, if anything was heard. */
  onEnd: (alternatives: string[]) => void;
};

/** Listens while a button is held. */
export function useVoice({ onHeard, onEnd }: Options) {
  const [isListening, setIsListening] = useState(false);
  const speech = useRef<Speech>(undefined);
  const hold = useRef<ReturnType<typeof setTimeout>>(undefined);
  const heard = useRef<string[]>(undefined);

  const begin = useEffectEvent(() => {
    // The button was released before the engine was ready.
    if (hold.current === undefined) speech.current?.stop();
    else setIsListening(true);
  });
  const hear = useEffectEvent((alternatives: string[]) => {
    heard.current = alternatives;
    onHeard(alternatives);
  });
  const end = useEffectEvent(() => {
    setIsListening(false);
    if (heard.current) onEnd(heard.current);
    heard.current = undefined;
  });

  useEffect(() => {
    let isLeft = false;
    void askPermission(() => isLeft);
    const opened = openSpeech({
      onStart: () => begin(),
      onResult: alternatives => hear(alternatives),
      onEnd: () => end(),
    });
    speech.current = opened;
    return () => {
      isLeft = true;
      clearTimeout(hold.current);
      opened.release();
    };
  }, []);

  return {
    isListening,
    close: () => setIsListening(false),
    press() {
      hold.current = setTimeout(() => speech.current?.start(), holdMs);
    },
    release() {
      clearTimeout(hold.current);
      hold.current = undefined;
      if (!isListening) return;
      setIsListening(false);
      speech.current?.stop();
    },
  };
}
