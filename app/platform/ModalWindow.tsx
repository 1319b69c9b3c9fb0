import type { PropsWithChildren } from 'react';
import { Modal, type ModalProps } from 'react-native';

import { WindowPressCover } from './PressCover';

export type ModalWindowProps = PropsWithChildren<{
  isVisible: boolean;
  animation: ModalProps['animationType'];
  /** The system's back action. Without it the window ignores that. */
  onClose?: () => void;
  /** Names the window for those who can't see it. */
  label?: string;
}>;

/** A see-through window over the whole screen, system bars included. */
export const ModalWindow = ({ isVisible, animation, onClose, children }: ModalWindowProps) => (
  <Modal
    visible={isVisible}
    transparent
    statusBarTranslucent
    navigationBarTranslucent
    animationType={animation}
    onRequestClose={onClose}
  >
    {children}
    {isVisible && <WindowPressCover />}
  </Modal>
);
