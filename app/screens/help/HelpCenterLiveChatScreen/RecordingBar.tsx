import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { IconWidget } from '@/components/icons/IconWidget';
import { ThemedText } from '@/components/text/ThemedText';
import { useNativeDriver } from '@/platform/nativeDriver';
import { PressCover } from '@/platform/PressCover';
import { colors, globalStyles, widthRatio } from '@/theme';
import { twoDigits } from '@/utils/dates';

type Props = { seconds: number; onCancel: () => void; onStop: () => void };

/** Replaces the text field while a voice note is being recorded. */
export function RecordingBar({ seconds, onCancel, onStop }: Props) {
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const fade = (toValue: number) => Animated.timing(opacity, { toValue, duration: 700, useNativeDriver });
    const pulse = Animated.loop(Animated.sequence([fade(0.6), fade(1)]));
    pulse.start();
    return () => pulse.stop();
  }, [opacity]);

  return (
    <View style={styles.bar}>
      <Touchable accessibilityLabel="Cancel" onPress={onCancel} style={globalStyles.iconButton}>
        <IconWidget name="trash-alt" color={colors.red} />
      </Touchable>
      <Animated.View style={{ opacity }}>
        <ThemedText fontSize="title">
          {`${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`}
        </ThemedText>
      </Animated.View>
      <Touchable accessibilityLabel="Stop and send" onPress={onStop} style={globalStyles.iconButton}>
        <IconWidget name="stop-circle" size={8} color={colors.red} />
      </Touchable>
      <PressCover />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: widthRatio(90),
  },
});
