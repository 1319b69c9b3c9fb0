import type { CSSProperties, PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

const show = (layer: HTMLDivElement | null) => layer?.showPopover?.();

/** Lies along the top of the page, above open modals: browsers keep a layer of their own for that. */
export const TopLayer = ({ children }: PropsWithChildren) => (
  <div ref={show} popover="manual" style={layer}>
    <View style={styles.content}>{children}</View>
  </div>
);

const layer: CSSProperties = {
  position: 'fixed',
  inset: '0 0 auto 0',
  width: '100%',
  margin: 0,
  padding: 0,
  border: 'none',
  overflow: 'visible',
  background: 'none',
  pointerEvents: 'none',
};

const styles = StyleSheet.create({ content: { pointerEvents: 'box-none' } });
