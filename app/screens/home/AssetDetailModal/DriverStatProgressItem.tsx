import Feather from '@expo/vector-icons/Feather';
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { CollapsableContainer } from '@/components/layout/CollapsableContainer';
import { ProgressLine } from '@/components/loading/ProgressLine';
import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { useNativeDriver } from '@/platform/nativeDriver';
import { colors, fonts, gap, shadows, spacing } from '@/theme';

import type { HoursBar } from './drivingHours';

/** A time beside its limit. A tap shows or hides the explanation. */
export function DriverStatProgressItem({ title, progress, color, isRemaining, helpText }: HoursBar) {
  const [isOpen, setIsOpen] = useState(true);

  return (
    <Touchable aria-expanded={isOpen} activeOpacity={0.9} onPress={() => setIsOpen(!isOpen)}>
      <View style={styles.head}>
        <ThemedText color={colors.primary} fontFamily={fonts.ltHeavy} fontSize="body" style={styles.title}>
          {title}
        </ThemedText>
        <Feather aria-hidden name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} color={colors.primary} />
      </View>
      <View style={styles.bar}>
        <ProgressLine label={title} value={progress} bgColor={color} />
        <DirectionBadge isBack={isRemaining} />
      </View>
      <CollapsableContainer expanded={isOpen}>
        <ThemedText color={colors.textGrey} fontSize="label" style={styles.help}>
          {helpText}
        </ThemedText>
      </CollapsableContainer>
    </Touchable>
  );
}

/** A moving arrow: forwards for a time that adds up, backwards for one that runs out. */
function DirectionBadge({ isBack }: { isBack: boolean }) {
  const [cycle] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const drift = Animated.loop(
      Animated.timing(cycle, {
        toValue: 1,
        duration: 1500,
        easing: Easing.linear,
        useNativeDriver,
      }),
    );
    drift.start();
    return () => drift.stop();
  }, [cycle]);

  const translateX = cycle.interpolate({ inputRange: [0, 1], outputRange: [0, isBack ? -8 : 8] });
  const opacity = cycle.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0.6, 1, 0.6] });
  return (
    <Animated.View aria-hidden style={[styles.badge, { opacity, transform: [{ translateX }] }]}>
      <Feather name={isBack ? 'arrow-left' : 'arrow-right'} size={11} color={colors.primary} />
    </Animated.View>
  );
}

const badgeSide = 18;

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: gap.words },
  title: { flexShrink: 1 },
  bar: { justifyContent: 'center', height: badgeSide, marginTop: spacing(1) },
  badge: {
    ...shadows[2],
    position: 'absolute',
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    width: badgeSide,
    height: badgeSide,
    borderRadius: badgeSide / 2,
    backgroundColor: colors.white,
  },
  help: { paddingTop: spacing(1) },
});
