import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { GeneralModalWithOkButton } from './GeneralModalWithOkButton';

/**
 * A screen's messages with an "OK". `showMessage` shows one; its `onClose` runs when the user has closed it. Draw
 * `messageModal` in the screen. While another screen is in front, the message waits.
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
