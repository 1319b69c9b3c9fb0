import type { PropsWithChildren } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet, View, type ViewStyle } from 'react-native';

import { ModalWindow, type ModalWindowProps } from '@/platform/ModalWindow';
import { colors } from '@/theme';

import { ToastHost } from './ToastHost';

export type ModalFrameProps = PropsWithChildren<{
  isVisible: boolean;
  /** Called with false to close the modal. Without it, the back action does nothing. */
  setIsVisible?: (isVisible: boolean) => void;
}>;

type Look = Pick<ModalWindowProps, 'label'> & {
  animation?: ModalWindowProps['animation'];
  /** Colour over the screen behind. */
  veil?: string;
  place?: ViewStyle['justifyContent'];
  /** A tap outside the content closes the modal, too. */
  closesOutside?: boolean;
};

/** The window of every dialog, page and list that lies over a screen. It keeps its content above the keyboard. */
export function ModalFrame({
  isVisible,
  setIsVisible,
  animation = 'fade',
  veil = colors.transparent,
  place = 'center',
  closesOutside,
  label,
  children,
}: ModalFrameProps & Look) {
  const close = setIsVisible && (() => setIsVisible(false));
  return (
    <ModalWindow isVisible={isVisible} animation={animation} onClose={close} label={label}>
      <KeyboardAvoidingView
        behavior="padding"
        style={[styles.window, { backgroundColor: veil, justifyContent: place }]}
      >
        {/* A plain view, not a button: otherwise the modal's focus would begin here. */}
        {closesOutside && (
          <View
            style={StyleSheet.absoluteFill}
            onStartShouldSetResponder={() => true}
            onResponderRelease={close}
          />
        )}
        {children}
      </KeyboardAvoidingView>
      {/* On Android a modal lies above everything else, so toasts have to be drawn within it. */}
      {Platform.OS === 'android' && <ToastHost />}
    </ModalWindow>
  );
}

const styles = StyleSheet.create({ window: { flex: 1, alignItems: 'center' } });
