import { useContext, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { EmptyListComponent } from '@/components/lists/EmptyListComponent';
import { GalleryMediaItem } from '@/components/media/GalleryMediaItem';
import { ImageViewerModal } from '@/components/media/ImageViewerModal';
import { ModalFrame } from '@/components/dialogs/ModalFrame';
import type { screens, ScreenProps } from '@/navigation';
import { VideoPlayer } from '@/platform/VideoPlayer';
import type { AccidentReportMedia } from '@/records/accidentReports';
import { colors, widthRatio } from '@/theme';

/** The photos and videos of an accident. */
export function AccidentMediaViewerScreen({ route }: ScreenProps<typeof screens.accidentReportsMedia>) {
  const { media } = route.params;
  const insets = useContext(SafeAreaInsetsContext);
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
      <ModalFrame
        isVisible={video !== undefined}
        setIsVisible={() => setVideo(undefined)}
        veil={colors.black}
        label="Video"
      >
        <View style={[styles.video, { paddingTop: insets?.top, paddingBottom: insets?.bottom }]}>
          {video !== undefined && (
            <VideoPlayer uri={video} onBackPress={() => setVideo(undefined)} style={styles.video} />
          )}
        </View>
      </ModalFrame>
    </HeaderWithTitleLayout>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: widthRatio(4), padding: widthRatio(4) },
  video: { flex: 1, alignSelf: 'stretch' },
});
