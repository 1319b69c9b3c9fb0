import Feather from '@expo/vector-icons/Feather';
import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';

import { images } from '@/assets/images';
import { Touchable } from '@/components/buttons/Touchable';
import { IconWidget } from '@/components/icons/IconWidget';
import { ChatAPIResponseState, readByOthers, type LiveChatMessage } from '@/records/helpCentre';
import { colors, globalStyles } from '@/theme';

type Props = {
  item: LiveChatMessage;
  /** Called by a press on the mark of a failed message. */
  onReAPISend: (message: LiveChatMessage) => void;
};

/** Shows whether a message was sent and read. The icons stand on a light disc, since the chat may have any colour. */
export function DeliveryIcon({ item, onReAPISend }: Props) {
  if (item.status === readByOthers)
    return (
      <View role="img" aria-label="Read" style={styles.disc}>
        <Image source={images.readDoubleTick} resizeMode="contain" style={styles.ticks} />
      </View>
    );
  if (item.apiSuccess === ChatAPIResponseState.Failed)
    return (
      <Touchable
        accessibilityLabel="Not sent"
        onPress={() => onReAPISend(item)}
        style={globalStyles.iconButton}
      >
        <View style={styles.disc}>
          <Feather name="alert-circle" size={20} color={colors.red} />
        </View>
      </Touchable>
    );
  if (item.apiSuccess === ChatAPIResponseState.Pending)
    return (
      <View role="img" aria-label="Sending" style={styles.disc}>
        <Hourglass />
      </View>
    );
  return (
    <View role="img" aria-label="Sent" style={styles.disc}>
      <Feather name="check" size={14} color={colors.black} />
    </View>
  );
}

function Hourglass() {
  const turn = useSharedValue(0);
  useEffect(() => {
    turn.set(withRepeat(withTiming(360, { duration: 2000 }), -1));
  }, [turn]);
  const turned = useAnimatedStyle(() => ({ transform: [{ rotate: `${turn.get()}deg` }] }));
  return (
    <Animated.View style={turned}>
      <IconWidget name="hourglass-half" size={3} color={colors.errorOrange} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 20,
    minHeight: 20,
    borderRadius: 12,
    backgroundColor: colors.white,
  },
  ticks: { width: 14, height: 14, tintColor: colors.lightGreen },
});
