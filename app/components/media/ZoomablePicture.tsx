import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { LoadFailure } from '@/components/lists/LoadFailure';
import { useLoadAttempts } from '@/hooks/useLoadAttempts';
import { ZoomableImage, type ZoomableImageProps } from '@/platform/ZoomableImage';
import { colors } from '@/theme';

type Props = Omit<ZoomableImageProps, 'onError' | 'onLoadEnd'> & {
  /** For a dark page. */
  isDark?: boolean;
};

/** A picture that can be enlarged, with a spinner until it is there, and a message if it can't be loaded. */
export function ZoomablePicture({ isDark, style, ...picture }: Props) {
  const { uri, isFixed } = picture;
  const { count, hasFailed, fail, retry } = useLoadAttempts(uri);
  const attempt = `${count} ${uri}`;
  const [settledAttempt, setSettledAttempt] = useState<string>();
  if (hasFailed)
    return (
      // A small picture has no room for the message: that gets its own size.
      <View style={[styles.failure, !isFixed && style]}>
        <LoadFailure
          title="This picture could not be loaded"
          isDark={isDark}
          isLine={isFixed}
          onRefresh={retry}
        />
      </View>
    );
  return (
    <View style={style}>
      <ZoomableImage
        key={count}
        {...picture}
        style={styles.picture}
        onLoadEnd={() => setSettledAttempt(attempt)}
        onError={fail}
      />
      {settledAttempt !== attempt && (
        <ActivityIndicator
          accessibilityLabel="Loading"
          size={isFixed ? 'small' : 'large'}
          color={isDark ? colors.white : colors.primary}
          style={styles.spinner}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  failure: { justifyContent: 'center' },
  picture: { width: '100%', height: '100%' },
  spinner: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
