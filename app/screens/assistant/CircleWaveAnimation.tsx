import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { RatioImage } from '@/components/media/RatioImage';
import { useNativeDriver } from '@/platform/nativeDriver';
import { widthRatio } from '@/theme';

/** Rings that spread from the logo, one after the other. */
export const CircleWaveAnimation = () => (
  <View style={styles.place}>
    {[0, 1, 2].map(number => (
      <Wave key={number} number={number} />
    ))}
    <RatioImage source={images.chatBot.logo} resizeMode="contain" w={12} h={12} />
  </View>
);

function Wave({ number }: { number: number }) {
  const [scale] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const spread = Animated.timing(scale, {
      toValue: 3,
      duration: 2000,
      easing: Easing.linear,
      useNativeDriver,
    });
    const waves = Animated.loop(spread);
    const start = setTimeout(() => waves.start(), number * 500);
    return () => {
      clearTimeout(start);
      waves.stop();
    };
  }, [scale, number]);

  const opacity = scale.interpolate({ inputRange: [1, 3], outputRange: [2 / 3, 0] });
  const borderColor = `rgba(0, 0, 255, ${0.5 - 0.1 * number})`;
  return <Animated.View style={[styles.wave, { borderColor, opacity, transform: [{ scale }] }]} />;
}

const size = widthRatio(15);

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center', width: 3 * size, height: 3 * size },
  wave: { position: 'absolute', width: size, height: size, borderWidth: 2, borderRadius: size / 2 },
});
