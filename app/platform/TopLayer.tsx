import type { PropsWithChildren } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

/** Lies along the top of the window, above open modals where the system allows it. Touches beside it pass through. */
export function TopLayer({ children }: PropsWithChildren) {
  const layer = <View style={styles.layer}>{children}</View>;
  return Platform.OS === 'ios' ? (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>{layer}</FullWindowOverlay>
  ) : (
    layer
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
});
