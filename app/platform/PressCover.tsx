import { useEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

import { createLiveValue } from '@/utils/liveValue';

const holdMs = 500;

const closedWindows = createLiveValue(0);

/**
 * Gloves press twice, and the second press would fall on whatever the first one brought up. So this lies over it for
 * half a second, also when a window closes and gives back what it lay over.
 */
export function PressCover() {
  const closings = useSyncExternalStore(closedWindows.subscribe, closedWindows.get);
  return <Cover key={closings} />;
}

/** The same within a window, or a part of the screen that closes again. */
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
  // On Android gestures reach through a view without any colour, so it has one that nobody sees.
  cover: { ...StyleSheet.absoluteFill, backgroundColor: '#00000001' },
});
