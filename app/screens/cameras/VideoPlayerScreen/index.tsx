import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { ThemedText } from '@/components/text/ThemedText';
import { goBack, type ScreenProps, type screens } from '@/navigation';
import { VideoPlayer } from '@/platform/VideoPlayer';
import { WebPage } from '@/platform/WebPage';
import { colors, gap, globalStyles, heightRatio, thumb, widthRatio } from '@/theme';

import { deskBrowser, framedPage } from '../framedPage';
import { sourcesOf, type VideoStreamSource } from './sources';

/** One camera, as large as a phone held sideways allows. If a source fails, the next one is tried. */
export function VideoPlayerScreen({ route }: ScreenProps<typeof screens.videoPlayerScreen>) {
  const { jId, dId, index } = route.params;
  const sources = sourcesOf({ jsession: jId, deviceId: dId, index });
  const [current, setCurrent] = useState(0);
  const [hasFailed, setHasFailed] = useState(false);

  function switchStream(position: number) {
    setCurrent(position);
    setHasFailed(false);
  }

  /** Goes to the next source. Ignores a failure of a source that was left already. */
  function leave(position: number) {
    if (position < sources.length - 1) setCurrent(held => (held === position ? position + 1 : held));
    else setHasFailed(true);
  }

  return (
    <View style={styles.screen}>
      {hasFailed && current === sources.length - 1 ? (
        <LoadFailure isDark title="This camera can’t be shown" onRefresh={() => switchStream(0)} />
      ) : (
        <Stream key={current} source={sources[current]} onError={() => leave(current)} />
      )}
      <View style={styles.bar}>
        {sources.map(({ type }, position) => (
          <Touchable
            key={type}
            isChosen={position === current}
            onPress={() => switchStream(position)}
            style={[styles.choice, position === current && styles.chosen]}
          >
            <ThemedText color={colors.white} fontSize="label">
              Stream {position + 1}
            </ThemedText>
          </Touchable>
        ))}
        <VectorIconBtn
          name="arrow-up"
          iconType="Feather"
          accessibilityLabel="Back"
          size={6}
          color={colors.white}
          onPress={goBack}
          style={styles.back}
        />
      </View>
    </View>
  );
}

function Stream({ source, onError }: { source: VideoStreamSource; onError: () => void }) {
  if (source.type !== 'web')
    return <VideoPlayer isLive uri={source.url} onError={onError} style={styles.turned} />;
  return (
    <View style={StyleSheet.absoluteFill}>
      <WebPage
        hasVideo
        label="Camera"
        html={framedPage(source.url, 90)}
        userAgent={deskBrowser}
        onError={onError}
      />
    </View>
  );
}

/** Makes the text readable over a bright sky. */
const veil = 'rgba(0,0,0,0.6)';

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.black },
  turned: { width: heightRatio(85), height: widthRatio(94), transform: [{ rotate: '90deg' }] },
  bar: {
    position: 'absolute',
    top: 12,
    left: 10,
    right: 10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: gap.words,
  },
  choice: {
    justifyContent: 'center',
    minHeight: thumb,
    paddingHorizontal: 14,
    borderRadius: thumb / 2,
    backgroundColor: veil,
  },
  chosen: { backgroundColor: colors.primary },
  back: { ...globalStyles.iconButton, marginLeft: 'auto', borderRadius: thumb / 2, backgroundColor: veil },
});
