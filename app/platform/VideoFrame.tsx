import Feather from '@expo/vector-icons/Feather';
import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors, thumb } from '@/theme';

export type VideoPlayerProps = {
  uri: string;
  style?: StyleProp<ViewStyle>;
  onBackPress?: () => void;
  /** Starts at once and begins again at the end. */
  isLive?: boolean;
  /** The video can't be loaded, or not be played here. */
  onError?: () => void;
};

/** What stands around a video: black, and a way back. */
export const VideoFrame = ({
  style,
  onBackPress,
  children,
}: PropsWithChildren<Pick<VideoPlayerProps, 'style' | 'onBackPress'>>) => (
  <View style={[styles.frame, style]}>
    {children}
    {onBackPress && (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Back"
        onPress={onBackPress}
        style={styles.back}
      >
        <Feather name="arrow-left" size={24} color={colors.white} />
      </Pressable>
    )}
  </View>
);

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', backgroundColor: colors.black },
  back: {
    position: 'absolute',
    top: 8,
    left: 8,
    width: thumb,
    height: thumb,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: thumb / 2,
    backgroundColor: colors.blackOpacity,
  },
});
