import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { IconWidget } from '@/components/icons/IconWidget';
import { ThemedText } from '@/components/text/ThemedText';
import { useVoicePlayer } from '@/platform/voicePlayer';
import { globalStyles, widthRatio } from '@/theme';
import { twoDigits } from '@/utils/dates';
import { quietly } from '@/utils/quietly';

const clock = (seconds: number) => `${Math.floor(seconds / 60)}:${twoDigits(Math.floor(seconds % 60))}`;

type Props = {
  uri: string;
  color: string;
  /** Asked before the note plays. */
  mayPlay: () => boolean;
};

/** A voice note with a button that plays it. */
export function VoiceNote({ uri, color, mayPlay }: Props) {
  const { isPlaying, position, length, toggle } = useVoicePlayer(uri);
  return (
    <View style={styles.note}>
      <Touchable
        accessibilityLabel={isPlaying ? 'Pause' : 'Play'}
        onPress={() => mayPlay() && void quietly(toggle(), 'A voice note could not be played.')}
        style={globalStyles.iconButton}
      >
        <IconWidget name={isPlaying ? 'pause' : 'play'} color={color} />
      </Touchable>
      <ThemedText color={color}>{`${clock(position)} / ${clock(length)}`}</ThemedText>
    </View>
  );
}

const styles = StyleSheet.create({
  note: { flexDirection: 'row', alignItems: 'center', gap: widthRatio(2), minWidth: widthRatio(40) },
});
