import type { PropsWithChildren } from 'react';
import { Modal, StyleSheet, View, type ModalProps } from 'react-native';

import { WindowPressCover } from './PressCover';
import { useScreenWindow, WindowContent } from './screenWindows';
import { CanOpenKeyboard, useWindowKeyboard } from './windowKeyboard';
import { useWindowTurn, WindowsAround } from './windowTurns';

export type ModalWindowProps = PropsWithChildren<{
  isVisible: boolean;
  animation: ModalProps['animationType'];
  /** Called by the system's back action, which does nothing without it. */
  onClose?: () => void;
  /** Names the window for those who can't see it. */
  label?: string;
}>;

/** A see-through window over the whole screen, system bars included. */
export function ModalWindow({ isVisible, animation, onClose, children }: ModalWindowProps) {
  const screenWindow = useScreenWindow(isVisible);
  const { isOpen, onGone, aroundContent } = useWindowTurn(screenWindow.isShown);
  const { canOpenKeyboard, onShow } = useWindowKeyboard(isOpen);
  return (
    <Modal
      visible={isOpen}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={animation}
      onRequestClose={onClose}
      onShow={onShow}
      onDismiss={onGone}
    >
      {/* An iPhone keeps the content until the window has gone: the second press of a glove would save once more. */}
      <View style={styles.content} onStartShouldSetResponderCapture={() => !isOpen}>
        <WindowsAround value={aroundContent}>
          <CanOpenKeyboard value={canOpenKeyboard}>
            <WindowContent {...screenWindow}>{children}</WindowContent>
          </CanOpenKeyboard>
        </WindowsAround>
      </View>
      {isOpen && <WindowPressCover />}
    </Modal>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });
