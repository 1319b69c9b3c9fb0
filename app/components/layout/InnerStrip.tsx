import { createContext, useContext, useEffect } from 'react';
import { ScrollView, StyleSheet, type ScrollViewProps, type ViewStyle } from 'react-native';

/** Holds the tabs around still, or lets them go. None where that isn't needed. */
export const HoldTabs = createContext<((isHeld: boolean) => void) | undefined>(undefined);

/**
 * A row that is scrolled sideways: in a page of `SwipedTabs` without ever changing the tab, and anywhere else.
 *
 * - Android's tabs leave it every drag by themselves, once it has `nestedScrollEnabled`.
 * - On an iPhone it hands a drag on to the tabs when it is at its end, so they are held while a finger is on it.
 * - In a browser it does the same, unless `overscrollBehaviorX` forbids that. Without the X, nobody could scroll the
 *   page from the row.
 */
export function InnerStrip({ style, ...scrollView }: ScrollViewProps) {
  const hold = useContext(HoldTabs);
  // It may be taken away under the finger.
  useEffect(() => () => hold?.(false), [hold]);
  return (
    <ScrollView
      horizontal
      nestedScrollEnabled
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      onTouchStart={() => hold?.(true)}
      onTouchEnd={() => hold?.(false)}
      onTouchCancel={() => hold?.(false)}
      {...scrollView}
      style={[styles.strip, style]}
    />
  );
}

const styles = StyleSheet.create({
  // Phones don't know it.
  strip: { flexGrow: 0, overscrollBehaviorX: 'contain' } as ViewStyle,
});
