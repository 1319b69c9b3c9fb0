import { useLayoutEffect, useRef, useState, type PropsWithChildren } from 'react';
import { Modal, Platform, type ModalProps } from 'react-native';

import { createLiveValue } from '@/utils/liveValue';

import { WindowPressCover } from './PressCover';
import { useScreenWindow, WindowMemoryContext } from './screenWindows';

export type ModalWindowProps = PropsWithChildren<{
  isVisible: boolean;
  animation: ModalProps['animationType'];
  /** The system's back action. Without it the window ignores that. */
  onClose?: () => void;
  /** Names the window for those who can't see it. */
  label?: string;
}>;

/** Windows that are on their way out. */
const closing = createLiveValue<object[]>([]);

/** A window that was taken away while it was open may never say that it is gone. */
const longestExitMs = 1000;

/** Gives what ends it. */
function beginExit() {
  const exit = {};
  const end = () => {
    clearTimeout(timer);
    closing.set(closing.get().filter(other => other !== exit));
  };
  const timer = setTimeout(end, longestExitMs);
  closing.set([...closing.get(), exit]);
  return end;
}

/**
 * A see-through window over the whole screen, system bars included. While one closes, an iPhone refuses to show another,
 * for good: the next waits until it is gone. One over an open window shows at once.
 */
export function ModalWindow({ isVisible: isWanted, animation, onClose, children }: ModalWindowProps) {
  const { isShown: isVisible, memory } = useScreenWindow(isWanted);
  const mustWait = Platform.OS === 'ios';
  const [isInTurn, setIsInTurn] = useState(!mustWait);
  const endExit = useRef<() => void>(undefined);

  useLayoutEffect(() => {
    if (!isVisible || !mustWait) return;
    let isShown = false;
    const showInTurn = () => {
      if (isShown || closing.get().length > 0) return;
      isShown = true;
      setIsInTurn(true);
    };
    showInTurn();
    const stopWaiting = closing.subscribe(showInTurn);
    // This runs before any window that opens in the same moment looks whether it may.
    return () => {
      stopWaiting();
      setIsInTurn(false);
      if (isShown) endExit.current = beginExit();
    };
  }, [isVisible, mustWait]);

  const isOpen = isVisible && isInTurn;
  return (
    <Modal
      visible={isOpen}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={animation}
      onRequestClose={onClose}
      onDismiss={() => endExit.current?.()}
    >
      <WindowMemoryContext value={memory}>{children}</WindowMemoryContext>
      {isOpen && <WindowPressCover />}
    </Modal>
  );
}
