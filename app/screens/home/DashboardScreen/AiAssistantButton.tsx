import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';

import { images } from '@/assets/images';
import { BgGradient } from '@/components/layout/BgGradient';
import { RatioImage } from '@/components/media/RatioImage';
import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import type { AccountSession } from '@/records/account';
import { colors, fonts, heightRatio, shadows, widthRatio } from '@/theme';

import { AiPolicyTermsModal } from './AiPolicyTermsModal';
import { createDraggable } from './draggable';

type Props = {
  activeUserData: Partial<AccountSession>;
  /** Opens the assistant. */
  onPress: () => void;
  /** Called while the button is being dragged: the screen below must not scroll. */
  OnScrollDisable: () => void;
  OnPanRelease: () => void;
};

/** The ways in which the back end says "not accepted". Users without the field have nothing to accept. */
const notAccepted: unknown[] = [0, '0', false, ''];

/** The button that opens the assistant. It can be dragged away, and shrinks once it was touched. */
export function AiAssistantButton({ activeUserData, onPress, OnScrollDisable, OnPanRelease }: Props) {
  const [isAskingTerms, setIsAskingTerms] = useState(false);
  const [drag] = useState(createDraggable);
  const [size] = useState(() => new Animated.Value(1));

  function settle() {
    const collapse = { toValue: 0, duration: 4000, easing: Easing.ease, useNativeDriver: false };
    Animated.timing(size, collapse).start();
    OnPanRelease();
  }

  useEffect(() => drag.listen({ onMove: OnScrollDisable, onRelease: settle }));

  function tap() {
    if (drag.isDrag()) return;
    settle();
    if (notAccepted.includes(activeUserData.user?.ai_policy)) setIsAskingTerms(true);
    else onPress();
  }

  function open() {
    setIsAskingTerms(false);
    onPress();
  }

  const width = size.interpolate({ inputRange: [0, 1], outputRange: [70, 170] });
  return (
    <>
      <Animated.View
        {...drag.panHandlers}
        style={[styles.button, { width, transform: drag.position.getTranslateTransform() }]}
      >
        <Touchable accessibilityLabel="RUVO AI Assistant" activeOpacity={0.9} onPress={tap}>
          <BgGradient borderRadius={10} height={height} style={styles.ground}>
            <RatioImage source={images.chatBot.logo} style={styles.logo} />
            <Animated.View style={[styles.label, { opacity: size }]}>
              <ThemedText color={colors.white} fontFamily={fonts.ltbold} fontSize="heading" numberOfLines={1}>
                RUVO
              </ThemedText>
              <ThemedText color={colors.white} fontSize="label" numberOfLines={1}>
                AI Assistant
              </ThemedText>
            </Animated.View>
          </BgGradient>
        </Touchable>
      </Animated.View>
      <AiPolicyTermsModal visible={isAskingTerms} onClose={() => setIsAskingTerms(false)} onAccept={open} />
    </>
  );
}

const height = 60;
const logoSide = 46;

const styles = StyleSheet.create({
  button: {
    ...shadows[6],
    position: 'absolute',
    bottom: heightRatio(15),
    left: widthRatio(5),
    borderRadius: 10,
  },
  ground: {
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    paddingLeft: (70 - logoSide) / 2,
  },
  logo: { width: logoSide, height: logoSide },
  label: { width: 90, marginLeft: 10 },
});
