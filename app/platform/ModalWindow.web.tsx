import { useState } from 'react';
import { Modal } from 'react-native';

import type { ModalWindowProps } from './ModalWindow';
import { PressCover, WindowPressCover } from './PressCover';
import { useScreenWindow, WindowContent } from './screenWindows';

export type { ModalWindowProps };

/**
 * react-native-web takes the role from a window while another one lies over it. It leaves `aria-modal`, which isn't
 * allowed without a role.
 */
function dropModalWithRole(content: unknown) {
  if (!(content instanceof HTMLElement)) return;
  const observer = new MutationObserver(() => {
    if (content.hasAttribute('role')) content.setAttribute('aria-modal', 'true');
    else content.removeAttribute('aria-modal');
  });
  observer.observe(content, { attributeFilter: ['role'] });
}

/**
 * A browser stacks modals in the order in which they were made, not opened. So each opening makes a new one:
 * otherwise a picture opened from within a modal could lie under it.
 */
export function ModalWindow({ isVisible: isWanted, animation, onClose, label, children }: ModalWindowProps) {
  const screenWindow = useScreenWindow(isWanted);
  const isVisible = screenWindow.isShown;
  const [opening, setOpening] = useState({ isVisible, count: 0 });
  if (opening.isVisible !== isVisible) setOpening({ isVisible, count: opening.count + Number(isVisible) });

  return (
    <Modal
      key={opening.count}
      visible={isVisible}
      transparent
      animationType={animation}
      onRequestClose={onClose}
      aria-label={label}
      ref={dropModalWithRole}
    >
      <WindowContent {...screenWindow}>{children}</WindowContent>
      {/* While a window fades out in a browser, its buttons would still take the second press of a glove. */}
      {isVisible ? <WindowPressCover /> : <PressCover />}
    </Modal>
  );
}
