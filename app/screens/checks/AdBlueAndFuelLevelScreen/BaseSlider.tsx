import { memo, useEffect, useRef, useState } from 'react';
import {
  Animated,
  StyleSheet,
  View,
  type AccessibilityActionEvent,
  type GestureResponderEvent,
  type ViewStyle,
} from 'react-native';

import { images } from '@/assets/images';
import { useNativeDriver } from '@/platform/nativeDriver';
import { colors, widthRatio } from '@/theme';

type Props = {
  /** What the slider sets, for those who can't see it. */
  label: string;
  /** From 0 to 100; undefined until it is set. */
  value?: number;
  setValue: (value: number) => void;
};

const max = 100;
const toStep = (value: number) => Math.min(Math.max(Math.round(value), 0), max);

const stepsByAction: Record<string, number> = { increment: 5, decrement: -5 };
const stepsByKey: Record<string, number> = { ArrowRight: 1, ArrowLeft: -1 };

/** Sets a percentage. The knob moves to wherever the track is touched, and can be dragged from there. */
export const BaseSlider = memo(function BaseSlider({ label, value: setting, setValue }: Props) {
  const value = setting ?? 0;
  const [thumb] = useState(() => new Animated.Value(value));
  const start = useRef(0);

  useEffect(() => {
    const move = Animated.timing(thumb, {
      toValue: value,
      duration: 80,
      useNativeDriver,
    });
    move.start();
    return () => move.stop();
  }, [thumb, value]);

  /** Other keys, such as Tab, leave a level that isn't set as it is. */
  const change = (step?: number) => step && setValue(toStep(value + step));
  const follow = ({ nativeEvent }: GestureResponderEvent) =>
    setValue(toStep(((nativeEvent.pageX - start.current) / travel) * max));
  const along = (from: number, to: number) => ({
    transform: [{ translateX: thumb.interpolate({ inputRange: [0, max], outputRange: [from, to] }) }],
  });
  const keys = { onKeyDown: ({ key }: { key: string }) => change(stepsByKey[key]) };

  return (
    <View
      accessible
      role="slider"
      tabIndex={0}
      accessibilityLabel={label}
      aria-valuemin={0}
      aria-valuemax={max}
      aria-valuenow={value}
      aria-valuetext={setting === undefined ? 'Not set' : `${value}%`}
      accessibilityActions={Object.keys(stepsByAction).map(name => ({ name }))}
      onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) =>
        change(stepsByAction[nativeEvent.actionName])
      }
      {...keys}
      onStartShouldSetResponder={() => true}
      onResponderGrant={event => {
        const { pageX, locationX } = event.nativeEvent;
        start.current = pageX - locationX + thumbSize / 2;
        follow(event);
        // Keeps the page from scrolling.
        return true;
      }}
      onResponderMove={follow}
      onResponderTerminationRequest={() => false}
      style={[styles.slider, dragsOnly]}
    >
      <View style={styles.track}>
        <Animated.View style={[styles.fill, along(-width, 0)]} />
      </View>
      <Animated.Image source={images.icons.sliderThumb} style={[styles.thumb, along(0, travel)]} />
    </View>
  );
});

const width = widthRatio(45);
const thumbSize = widthRatio(9);
const travel = width - thumbSize;

/** Keeps a browser from scrolling the page. */
const dragsOnly = { touchAction: 'none' } as ViewStyle;

const styles = StyleSheet.create({
  slider: {
    justifyContent: 'center',
    width,
    // Higher than the track, so that a thumb in a glove can hold it.
    height: 56,
    // Otherwise Android tells where the knob's picture was touched, which ignores "none" there: the level fell to 0.
    pointerEvents: 'box-only',
  },
  track: {
    height: 7,
    borderRadius: 7,
    overflow: 'hidden',
    backgroundColor: colors.lightGrey,
  },
  fill: { height: '100%', backgroundColor: colors.primary },
  thumb: { position: 'absolute', width: thumbSize, height: thumbSize },
});
