import Feather from '@expo/vector-icons/Feather';
import { memo, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { ThemedText } from '@/components/text/ThemedText';
import { navigate, screens } from '@/navigation';
import { WebPage } from '@/platform/WebPage';
import type { Id } from '@/records/common';
import { playerPage } from '@/services/videoMonitoringService';
import { colors, globalStyles, radius, textRatio, thumb, widthRatio } from '@/theme';

type Props = {
  title: string;
  isGrid: boolean;
  /** The session with the video server. */
  jId?: string;
  dId: Id;
  index: number;
};

/** A small live picture of one camera. Memoised, since each runs a web page of its own. */
export const ChannelTile = memo(function ChannelTile({ title, isGrid, jId, dId, index }: Props) {
  const [isLoaded, setIsLoaded] = useState(false);
  return (
    <View style={[styles.card, { width: widthRatio(isGrid ? 46 : 94) }]}>
      <WebPage
        hasVideo
        isScrollable={false}
        label={`Preview of channel ${title}`}
        address={playerPage(dId, index)}
        onLoadEnd={() => setIsLoaded(true)}
      />
      {/* Above the page, which would keep the presses for itself. */}
      <Touchable
        accessibilityLabel={`Channel ${title}`}
        onPress={() => navigate(screens.videoPlayerScreen, { jId, dId, index })}
        style={styles.button}
      >
        <View style={styles.state}>
          {isLoaded ? (
            <Feather aria-hidden name="play" size={textRatio(18)} color={colors.textGrey} />
          ) : (
            <ActivityIndicator accessibilityLabel="Loading" color={colors.primary} />
          )}
        </View>
        <ThemedText color={colors.white} fontSize="body" fontWeight="bold" style={styles.title}>
          {title}
        </ThemedText>
      </Touchable>
    </View>
  );
});

const styles = StyleSheet.create({
  card: { aspectRatio: 1, borderRadius: radius.field, overflow: 'hidden', backgroundColor: colors.black },
  button: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  state: { ...globalStyles.iconButton, borderRadius: thumb / 2, backgroundColor: colors.white },
  title: {
    position: 'absolute',
    bottom: 10,
    paddingHorizontal: 10,
    borderRadius: radius.field,
    overflow: 'hidden',
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
});
