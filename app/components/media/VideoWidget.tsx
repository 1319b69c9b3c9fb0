import { StyleSheet, View } from 'react-native';

import { VideoPlayer } from '@/platform/VideoPlayer';
import { colors, widthRatio } from '@/theme';

type Props = {
  uri: string;
  /** Percent of the window's width. */
  borderRadius?: number;
  onBackPress?: () => void;
};

/** A video that fills its parent, and plays when it is pressed. */
export const VideoWidget = ({ uri, borderRadius = 3, onBackPress }: Props) => (
  <View style={[styles.frame, { borderRadius: widthRatio(borderRadius) }]}>
    <VideoPlayer uri={uri} onBackPress={onBackPress} style={styles.player} />
  </View>
);

const styles = StyleSheet.create({
  frame: { width: '100%', height: '100%', overflow: 'hidden', backgroundColor: colors.black },
  player: { flex: 1 },
});
