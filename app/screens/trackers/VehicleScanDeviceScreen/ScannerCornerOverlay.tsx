import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View, type ViewStyle } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { useNativeDriver } from '@/platform/nativeDriver';
import { colors, widthRatio } from '@/theme';

const side = widthRatio(75);
const accent = '#4BE39B';
const line = 4;

const corners: ViewStyle[] = [
  { top: 0, left: 0, borderTopWidth: line, borderLeftWidth: line },
  { top: 0, right: 0, borderTopWidth: line, borderRightWidth: line },
  { bottom: 0, left: 0, borderBottomWidth: line, borderLeftWidth: line },
  { bottom: 0, right: 0, borderBottomWidth: line, borderRightWidth: line },
];

/** Shows where to hold the code: a clear square with a moving line. */
export function ScannerCornerOverlay() {
  const [way] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const run = Animated.loop(
      Animated.timing(way, {
        toValue: 1,
        duration: 1800,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver,
      }),
    );
    run.start();
    return () => run.stop();
  }, [way]);
  const translateY = way.interpolate({ inputRange: [0, 1], outputRange: [10, side - 10] });

  return (
    <View style={styles.cover}>
      <View style={styles.band} />
      <View style={styles.middle}>
        <View style={styles.band} />
        <View style={styles.square}>
          {corners.map((corner, index) => (
            <View key={index} style={[styles.corner, corner]} />
          ))}
          <Animated.View style={[styles.line, { transform: [{ translateY }] }]} />
        </View>
        <View style={styles.band} />
      </View>
      <View style={styles.band}>
        <ThemedText color={colors.white} fontSize="button" textAlign="center" style={styles.hint}>
          Align QR code within frame to scan
        </ThemedText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  band: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  middle: { flexDirection: 'row', height: side },
  square: { width: side },
  corner: { position: 'absolute', width: 35, height: 35, borderColor: accent },
  line: { height: 2, backgroundColor: accent },
  hint: { marginTop: 25 },
});
