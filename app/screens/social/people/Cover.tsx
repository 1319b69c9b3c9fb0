import { Image, StyleSheet, View } from 'react-native';

import { CachedPicture } from '@/components/media/CachedPicture';
import { useDarkMode } from '@/hooks/useDarkMode';

import { socialImages } from '../assets/socialImages';

/** The picture at the head of a profile, as wide as the screen. */
export function Cover({ uri, height }: { uri?: string | null; height: number }) {
  const { darkMode } = useDarkMode();
  return (
    <View style={[styles.cover, { height }, darkMode && !uri && styles.dim]}>
      {uri ? (
        <CachedPicture uri={uri} style={StyleSheet.absoluteFill} />
      ) : (
        // Blurred: sharp, it would look like a second profile picture.
        <Image source={socialImages.placeHolder} blurRadius={60} style={styles.placeHolder} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { overflow: 'hidden', backgroundColor: '#BBC7E0' },
  dim: { opacity: 0.4 },
  placeHolder: { width: '100%', height: '100%' },
});
