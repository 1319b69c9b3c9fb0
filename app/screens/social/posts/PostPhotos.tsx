import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { InnerStrip } from '@/components/layout/InnerStrip';
import { ImageViewerModal } from '@/components/media/ImageViewerModal';
import { radius, widthRatio } from '@/theme';

import { PostPhoto } from './PostPhoto';

type Props = {
  /** Addresses of the photos. */
  images: string[];
  /** Where the first photo begins. */
  left: number;
  /** Height of a single photo; several are lower. */
  height?: number;
};

const gap = 5;
const right = 10;
const stripHeight = 400;
const stripWidth = widthRatio(100) - 140;

/** The photos of a post: a single one, or several in a strip. A press enlarges them. */
export function PostPhotos({ images, left, height = stripHeight }: Props) {
  const [shown, setShown] = useState<number>();
  if (!images.length) return null;

  const isAlone = images.length === 1;
  const size = isAlone ? { height, width: widthRatio(100) - left - right } : styles.inStrip;
  const photos = images.map((uri, index) => (
    <Touchable key={index} accessibilityLabel={`Photo ${index + 1}`} onPress={() => setShown(index)}>
      <PostPhoto uri={uri} style={[styles.photo, size]} />
    </Touchable>
  ));
  return (
    <>
      {isAlone ? (
        <View style={{ paddingLeft: left }}>{photos}</View>
      ) : (
        <InnerStrip
          decelerationRate="fast"
          snapToInterval={stripWidth + gap}
          contentContainerStyle={[styles.strip, { paddingLeft: left }]}
        >
          {photos}
        </InnerStrip>
      )}
      <ImageViewerModal
        isVisible={shown !== undefined}
        setIsVisible={() => setShown(undefined)}
        images={images}
        initialIndex={shown}
      />
    </>
  );
}

const styles = StyleSheet.create({
  photo: { borderRadius: radius.card },
  inStrip: { width: stripWidth, height: stripHeight },
  strip: { gap, paddingRight: right },
});
