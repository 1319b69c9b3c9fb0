import { useEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

import { createLiveValue } from '@/utils/liveValue';

const holdMs = 500;

const closedWindows = createLiveValue(0);

/**
 * Gloves press twice, and the second press would fall on whatever the first one has opened. This see-through cover takes
 * it: it lies over a screen for half a second, and again whenever a window above it closes.
 */
export function PressCover() {
  const closings = useSyncExternalStore(closedWindows.subscribe, closedWindows.get);
  return <Cover key={closings} />;
}

/** The cover of a window, or of a part of the screen that closes again: what was below gets a cover then, too. */
export function WindowPressCover() {
  useEffect(() => () => closedWindows.set(closedWindows.get() + 1), []);
  return <PressCover />;
}

function Cover() {
  const [isUp, setIsUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsUp(false), holdMs);
    return () => clearTimeout(timer);
  }, []);
  return (
    isUp && (
      <View testID="pressCover" aria-hidden style={styles.cover} onStartShouldSetResponder={() => true} />
    )
  );
}

const styles = StyleSheet.create({
  // On Android, gestures reach through a view without any colour: this one is nearly see-through.
  // A window that fades out in a browser lets presses through, but not past what says "auto".
  cover: { ...StyleSheet.absoluteFill, pointerEvents: 'auto', backgroundColor: '#00000001' },
});
