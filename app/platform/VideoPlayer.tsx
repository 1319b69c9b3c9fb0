import Feather from '@expo/vector-icons/Feather';
import { useVideoPlayer, VideoView } from 'expo-video';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '@/theme';

import { withFileScheme } from './fileUri';

type Props = { uri: string; style?: StyleProp<ViewStyle>; onBackPress?: () => void };

/** A video that waits to be started, with the system's own controls and a way back. */
export function VideoPlayer({ uri, style, onBackPress }: Props) {
  const player = useVideoPlayer(withFileScheme(uri));
  return (
    <View style={[styles.frame, style]}>
      <VideoView player={player} contentFit="contain" style={styles.video} />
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
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', backgroundColor: colors.black },
  video: { width: '100%', height: '100%' },
  back: {
    position: 'absolute',
    top: 8,
    left: 8,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: colors.blackOpacity,
  },
});
