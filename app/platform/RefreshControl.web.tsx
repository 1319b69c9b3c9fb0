import Feather from '@expo/vector-icons/Feather';
import { cloneElement, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';

import { colors, hitSlop } from '@/theme';

import type { RefreshControlProps } from './RefreshControl';

export type { RefreshControlProps };

const enough = 50;
const most = 80;

/** Who has a mouse can't pull, and gets a button. */
const hasMouse = () => window.matchMedia?.('(hover: hover)').matches ?? false;

/** A browser has no such control: this is a strip above the content, which a finger pulls open. */
export function RefreshControl({
  refreshing,
  onRefresh,
  inverted = false,
  isDark,
  children,
}: RefreshControlProps) {
  const frame = useRef<HTMLDivElement>(null);
  const [pulled, setPulled] = useState(0);
  const release = useEffectEvent((distance: number) => {
    setPulled(0);
    if (distance >= enough && !refreshing) onRefresh();
  });

  useEffect(() => {
    const element = frame.current;
    const scroller = element?.firstElementChild;
    if (!element || !scroller) return;

    let start: number | undefined;
    let distance = 0;
    const follow = {
      touchstart({ touches }: TouchEvent) {
        start = scroller.scrollTop <= 0 ? touches[0].clientY : undefined;
      },
      touchmove(event: TouchEvent) {
        if (start === undefined) return;
        const down = event.touches[0].clientY - start;
        distance = Math.min((inverted ? -down : down) / 2, most);
        if (distance <= 0) return;
        // Otherwise the browser would reload the whole page.
        if (event.cancelable) event.preventDefault();
        setPulled(distance);
      },
      touchend() {
        release(distance);
        distance = 0;
      },
    };
    const kinds = Object.keys(follow) as (keyof typeof follow)[];
    kinds.forEach(kind => element.addEventListener(kind, follow[kind], { passive: false }));
    return () => kinds.forEach(kind => element.removeEventListener(kind, follow[kind]));
  }, [inverted]);

  const strip = (
    <View style={[styles.strip, { height: refreshing ? enough : pulled || undefined }]}>
      {refreshing || pulled ? (
        <ActivityIndicator
          accessibilityLabel="Refreshing"
          color={isDark ? colors.white : colors.primary}
          animating={refreshing}
          hidesWhenStopped={false}
        />
      ) : (
        hasMouse() && (
          <Pressable
            role="button"
            aria-label="Reload"
            hitSlop={hitSlop}
            onPress={onRefresh}
            style={styles.button}
          >
            <Feather name="rotate-cw" size={16} color={isDark ? colors.lightGrey : colors.textGrey} />
          </Pressable>
        )
      )}
    </View>
  );
  return (
    <div ref={frame} style={{ display: 'contents' }}>
      {children && cloneElement(children, undefined, strip, children.props.children)}
    </div>
  );
}

const styles = StyleSheet.create({
  strip: { flexShrink: 0, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  button: { padding: 6 },
});
