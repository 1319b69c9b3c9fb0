import type { PropsWithChildren } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet, View, type ViewStyle } from 'react-native';

import { ModalWindow, type ModalWindowProps } from '@/platform/ModalWindow';
import { colors } from '@/theme';

import { ToastHost } from './ToastHost';

export type ModalFrameProps = PropsWithChildren<{
  isVisible: boolean;
  /** Called with false when the frame asks to be hidden. Without it the back action does nothing. */
  setIsVisible?: (isVisible: boolean) => void;
}>;

type Look = Pick<ModalWindowProps, 'label'> & {
  animation?: ModalWindowProps['animation'];
  /** Colour over the screen behind. */
  veil?: string;
  place?: ViewStyle['justifyContent'];
  /** A tap beside the content closes it too. */
  closesOutside?: boolean;
};

/** The window that every dialog, page and list over the screen stands in, clear of the keyboard and under the toasts. */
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
        {/* No button: a modal's focus begins at its first one. */}
        {closesOutside && (
          <View
            style={StyleSheet.absoluteFill}
            onStartShouldSetResponder={() => true}
            onResponderRelease={close}
          />
        )}
        {children}
      </KeyboardAvoidingView>
      {/* Android's modals lie above everything that the app draws elsewhere. */}
      {Platform.OS === 'android' && <ToastHost />}
    </ModalWindow>
  );
}

const styles = StyleSheet.create({ window: { flex: 1, alignItems: 'center' } });
