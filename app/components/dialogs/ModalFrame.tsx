import { useContext, type PropsWithChildren } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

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
  /** For a sheet at the foot: its colour, which goes on behind the system's bar. */
  sheetColor?: ViewStyle['backgroundColor'];
  /** A tap outside the content closes the modal, too. */
  closesOutside?: boolean;
  /** The content also lies behind the system's bars, and keeps its buttons clear of them by itself. */
  isWhole?: boolean;
};

/**
 * The window of every dialog, page and list that lies over a screen. It keeps its content above the keyboard, and clear of
 * the system's bars: Android's own buttons would take the presses there.
 */
export function ModalFrame({
  isVisible,
  setIsVisible,
  animation = 'fade',
  veil = colors.transparent,
  sheetColor,
  place = sheetColor ? 'flex-end' : 'center',
  closesOutside,
  isWhole,
  label,
  children,
}: ModalFrameProps & Look) {
  const close = setIsVisible && (() => setIsVisible(false));
  const insets = useContext(SafeAreaInsetsContext);
  const bars = !isWhole && { paddingTop: insets?.top, paddingBottom: insets?.bottom };
  return (
    <ModalWindow isVisible={isVisible} animation={animation} onClose={close} label={label}>
      <View style={[styles.window, { backgroundColor: veil }, bars]}>
        {/* A plain view, not a button: otherwise the modal's focus would begin here. */}
        {closesOutside && (
          <View
            style={StyleSheet.absoluteFill}
            onStartShouldSetResponder={() => true}
            onResponderRelease={close}
          />
        )}
        <KeyboardAvoidingView behavior="padding" style={[styles.content, { justifyContent: place }]}>
          {children}
        </KeyboardAvoidingView>
        {/* Over the content, whose shadow would part the two. */}
        {sheetColor && (
          <View style={[styles.belowSheet, { height: insets?.bottom, backgroundColor: sheetColor }]} />
        )}
      </View>
      {/* On Android a modal lies above everything else, so toasts have to be drawn within it. */}
      {Platform.OS === 'android' && <ToastHost />}
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1 },
  content: { flex: 1, alignItems: 'center', pointerEvents: 'box-none' },
  belowSheet: { position: 'absolute', bottom: 0, left: 0, right: 0 },
});
