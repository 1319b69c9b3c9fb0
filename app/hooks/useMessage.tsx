import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { GeneralModalWithOkButton } from '@/components/dialogs/GeneralModalWithOkButton';

/**
 * A screen's messages with an "OK": `showMessage` shows one, and `onClose` tells what follows when the user closes it.
 * Draw `messageModal` in the screen. What comes while the user is elsewhere waits until they are back.
 */
export function useMessage() {
  const [message, setMessage] = useState({ title: '', description: '' });
  const followUp = useRef<() => void>(undefined);
  const [isOpen, setIsOpen] = useState(false);
  const isFocused = useIsFocused();

  function showMessage(title: string, description: string, onClose?: () => void) {
    setMessage({ title, description });
    followUp.current = onClose;
    setIsOpen(true);
  }

  function close() {
    setIsOpen(false);
    const run = followUp.current;
    followUp.current = undefined;
    run?.();
  }

  const messageModal = (
    <GeneralModalWithOkButton {...message} isVisible={isOpen && isFocused} setIsVisible={close} />
  );
  return { showMessage, messageModal };
}
