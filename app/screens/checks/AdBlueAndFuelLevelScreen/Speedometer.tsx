import { useEffect, useState } from 'react';
import {
  Animated,
  Easing,
  Platform,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { images } from '@/assets/images';
import { widthRatio } from '@/theme';

import { limitValue } from './limitValue';

type Props = {
  value: number;
  /** Side of the square in which the needle turns. */
  size?: number;
  minValue?: number;
  maxValue?: number;
  /** How long the needle moves. */
  easeDuration?: number;
  allowedDecimals?: number;
  /** Where the needle begins. */
  defaultValue?: number;
  needleImage?: ImageSourcePropType;
  useNativeDriver?: boolean;
  imageWrapperStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
};

/** The needle of a gauge. Upright at half, and 115 degrees to each side at the ends. */
export function Speedometer({
  value,
  size = widthRatio(100) - 20,
  minValue = 0,
  maxValue = 100,
  easeDuration = 500,
  allowedDecimals = 0,
  defaultValue = 50,
  needleImage = images.speedoMeterNeedle,
  useNativeDriver = Platform.OS !== 'web',
  imageWrapperStyle,
  imageStyle,
}: Props) {
  const [needle] = useState(() => new Animated.Value(defaultValue));
  const toValue = limitValue(value, minValue, maxValue, allowedDecimals);

  useEffect(() => {
    const turn = Animated.timing(needle, {
      toValue,
      duration: easeDuration,
      easing: Easing.linear,
      useNativeDriver,
    });
    turn.start();
    return () => turn.stop();
  }, [needle, toValue, easeDuration, useNativeDriver]);

  const rotate = needle.interpolate({
    inputRange: [minValue, maxValue],
    outputRange: ['-115deg', '115deg'],
  });
  const side = Math.trunc(size);
  return (
    <View style={[styles.box, { width: side, height: side }, imageWrapperStyle]}>
      <Animated.Image
        source={needleImage}
        resizeMode="stretch"
        style={[{ top: -side / 22, width: side, height: side, transform: [{ rotate }] }, imageStyle]}
      />
    </View>
  );
}

const styles = StyleSheet.create({ box: { marginVertical: 5 } });
