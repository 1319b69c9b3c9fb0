import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { IconWidget } from '@/components/icons/IconWidget';
import { PhotoStrip } from '@/components/media/PhotoStrip';
import { VideoWidget } from '@/components/media/VideoWidget';
import { ThemedText } from '@/components/text/ThemedText';
import { useImageUpload } from '@/hooks/useImageUpload';
import { photoParts, usePhotos } from '@/hooks/usePhotos';
import { colors, spacing, thumb, widthRatio } from '@/theme';
import type { FormParts } from '@/utils/formParts';

import { fieldWidth } from './FormField';

const mostPhotos = 3;

/** What goes with an accident report: up to three photos and a video. Draw `block` in the form. */
export function useAccidentMedia() {
  const photos = usePhotos(mostPhotos);
  const { uploadImageModel, videoData: video, isImageUploading, ToastComponent } = useImageUpload();
  const addVideo = () => uploadImageModel(true);
  const assets = video?.assets ?? [];

  return {
    isBusy: photos.isBusy || isImageUploading,
    parts: [
      ...photoParts(photos.photos, 'd_images', 'reportImage'),
      ...assets.map(({ uri, fileName, type }, i) => [
        `d_video[${i}]`,
        { uri, name: fileName || `reportVideo${i}.mp4`, type: type || 'video/mp4' },
      ]),
    ] as FormParts,
    block: (
      <>
        <View>
          <ThemedText>Upload Images</ThemedText>
          <PhotoStrip {...photos} />
        </View>
        <View style={styles.video}>
          <View style={styles.caption}>
            <ThemedText>Upload Video</ThemedText>
            <Touchable
              accessibilityLabel="Add video"
              isLoading={isImageUploading}
              onPress={addVideo}
              style={styles.add}
            >
              <IconWidget name="upload" />
            </Touchable>
          </View>
          {video ? (
            <View style={styles.player}>
              <VideoWidget key={video.uri} uri={video.uri} />
            </View>
          ) : null}
        </View>
        {ToastComponent}
      </>
    ),
  };
}

const styles = StyleSheet.create({
  video: { gap: spacing(2) },
  caption: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  add: { alignItems: 'center', justifyContent: 'center', width: thumb, height: thumb },
  player: { width: widthRatio(fieldWidth), height: widthRatio(50), backgroundColor: colors.black },
});
