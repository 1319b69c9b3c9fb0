import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { useNativeDriver } from '@/platform/nativeDriver';

import { SocialText } from '../look/SocialText';

type Props = { count: number };

const height = 20;

/** A number that slides when it changes: up if it grows, down if it shrinks. */
export function AnimatedCounter({ count }: Props) {
  const [slide] = useState(() => new Animated.Value(1));
  const lastCount = useRef(count);
  const [from, setFrom] = useState(-height);

  useEffect(() => {
    setFrom(count > lastCount.current ? height : -height);
    lastCount.current = count;
    slide.setValue(0);
    Animated.timing(slide, {
      toValue: 1,
      duration: 300,
      easing: Easing.out(Easing.quad),
      useNativeDriver,
    }).start();
  }, [count, slide]);

  const translateY = slide.interpolate({ inputRange: [0, 1], outputRange: [from, 0] });
  return (
    <View style={styles.window}>
      <Animated.View style={{ opacity: slide, transform: [{ translateY }] }}>
        <SocialText fontSize="body">{count > 0 ? count : ''}</SocialText>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { height, justifyContent: 'center', overflow: 'hidden' },
});
