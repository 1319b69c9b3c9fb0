import { createContext, useContext, useEffect } from 'react';
import { ScrollView, StyleSheet, type ScrollViewProps, type ViewStyle } from 'react-native';

/** Stops the tabs around from being swiped (true), or allows it again. Absent where that isn't needed. */
export const HoldTabs = createContext<((isHeld: boolean) => void) | undefined>(undefined);

/**
 * A row that scrolls sideways, also within a page of `SwipedTabs`, where a drag on it must never change the tab.
 * - Android's tabs leave each drag to the row, thanks to `nestedScrollEnabled`.
 * - An iPhone hands a drag on to the tabs when the row is at its end: so the tabs are held while a finger is on the row.
 * - A browser does the same unless `overscrollBehaviorX` forbids it. Without the X, the page couldn't be scrolled from
 *   the row either.
 */
export function InnerStrip({ style, ...scrollView }: ScrollViewProps) {
  const hold = useContext(HoldTabs);
  // The row may disappear while a finger is on it.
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
  // Only browsers know `overscrollBehaviorX`.
  strip: { flexGrow: 0, overscrollBehaviorX: 'contain' } as ViewStyle,
});
