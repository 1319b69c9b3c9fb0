import { useEffect, useState } from 'react';
import { Animated, Keyboard, StyleSheet, View } from 'react-native';

import { BgGradient } from '@/components/layout/BgGradient';
import { ThemedText } from '@/components/text/ThemedText';
import { appConstants } from '@/constants/appConstants';
import { WebPage } from '@/platform/WebPage';
import { useNativeDriver } from '@/platform/nativeDriver';
import { colors, fonts, gap, spacing, widthRatio } from '@/theme';

import { aiTypoGraphy } from './aiTypoGraphy';
import { BetaBadge } from './BetaBadge';
import { LeaveButton } from './LeaveButton';

function useFade(isShown: boolean, duration: number, start: number) {
  const [opacity] = useState(() => new Animated.Value(start));
  useEffect(() => {
    Animated.timing(opacity, { toValue: isShown ? 1 : 0, duration, useNativeDriver }).start();
  }, [opacity, isShown, duration]);
  return opacity;
}

type Props = {
  isListening: boolean;
  /** Leads back to the conversation, if there is one. */
  onBack?: () => void;
};

/** Shown before the first question. */
export function ChatBotAnimation({ isListening, onBack }: Props) {
  const opacity = useFade(true, 2000, 0);
  const [isThere, setIsThere] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  return (
    <Animated.View style={[styles.page, { opacity }]}>
      <BgGradient>
        <View style={styles.animation}>
          {/* Hidden until it is loaded, or if it can't be: an empty page is white, like the text above it. */}
          <View style={isThere && !hasFailed ? styles.page : styles.hidden}>
            <WebPage
              label="Ruvo"
              address={appConstants.assistantIntroPage}
              isScrollable={false}
              onLoadEnd={() => setIsThere(true)}
              onError={() => setHasFailed(true)}
            />
          </View>
        </View>
      </BgGradient>
      <View style={styles.back}>
        <LeaveButton onPress={onBack} />
      </View>
      {!isListening && <ChatBotIntroText />}
    </Animated.View>
  );
}

/** Shrinks while the keyboard is up. */
function ChatBotIntroText() {
  const [isTyping, setIsTyping] = useState(false);
  const opacity = useFade(!isTyping, 200, 1);
  useEffect(() => {
    const signals = [
      Keyboard.addListener('keyboardDidShow', () => setIsTyping(true)),
      Keyboard.addListener('keyboardDidHide', () => setIsTyping(false)),
    ];
    return () => signals.forEach(signal => signal.remove());
  }, []);

  return (
    <Animated.View style={[styles.text, { opacity }]}>
      <ThemedText accessibilityRole="header" color={colors.white} fontFamily={fonts.ltbold} fontSize={26}>
        Meet{' '}
        <ThemedText color={colors.aiheadingOnDark} fontFamily={fonts.ltbold} fontSize={32}>
          RUVO
        </ThemedText>
        , Drovik&apos;s
      </ThemedText>
      <View style={styles.line}>
        <ThemedText color={colors.white} fontFamily={fonts.ltbold} fontSize={26}>
          Smart Assistant
        </ThemedText>
        <BetaBadge />
      </View>
      <ThemedText color={colors.aiheadingOnDark} fontFamily={fonts.ltHeavy}>
        {aiTypoGraphy.animation_description}
      </ThemedText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  hidden: { flex: 1, opacity: 0 },
  animation: { flex: 1, pointerEvents: 'none', backgroundColor: colors.aiBackgroundGreen },
  back: { position: 'absolute', top: spacing(2), left: widthRatio(3) },
  text: {
    position: 'absolute',
    right: widthRatio(5),
    bottom: spacing(6),
    left: widthRatio(5),
    gap: spacing(1.5),
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: gap.words },
});
