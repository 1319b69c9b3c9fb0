import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { EmptyListComponent } from '@/components/lists/EmptyListComponent';
import { GalleryMediaItem } from '@/components/media/GalleryMediaItem';
import { ImageViewerModal } from '@/components/media/ImageViewerModal';
import { VideoViewerModal } from '@/components/media/VideoViewerModal';
import type { screens, ScreenProps } from '@/navigation';
import type { AccidentReportMedia } from '@/records/accidentReports';
import { widthRatio } from '@/theme';

/** The photos and videos of an accident. */
export function AccidentMediaViewerScreen({ route }: ScreenProps<typeof screens.accidentReportsMedia>) {
  const { media } = route.params;
  const [photo, setPhoto] = useState<string>();
  const [isPhotoShown, setIsPhotoShown] = useState(false);
  const [video, setVideo] = useState<string>();

  function show({ media_type, image_url }: AccidentReportMedia) {
    if (media_type !== 'image') return setVideo(image_url);
    setPhoto(image_url);
    setIsPhotoShown(true);
  }

  return (
    <HeaderWithTitleLayout title="Accident Report Media">
      <ScrollView contentContainerStyle={styles.tiles}>
        {media.map((item, index) => (
          <GalleryMediaItem
            key={index}
            itemSize={43}
            icon={item.media_type === 'image' ? 'image' : 'play'}
            onPress={() => show(item)}
          />
        ))}
      </ScrollView>
      {!media.length && <EmptyListComponent />}
      {photo !== undefined && (
        <ImageViewerModal isVisible={isPhotoShown} setIsVisible={setIsPhotoShown} image={photo} />
      )}
      <VideoViewerModal video={video} onClose={() => setVideo(undefined)} />
    </HeaderWithTitleLayout>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: widthRatio(4), padding: widthRatio(4) },
});
