import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { PhotoStrip } from '@/components/media/PhotoStrip';
import { VideoField } from '@/components/media/VideoField';
import { ThemedText } from '@/components/text/ThemedText';
import { useImageUpload } from '@/components/dialogs/useImageUpload';
import { photoParts, useLostFiles, usePhotos } from '@/components/media/usePhotos';
import { takeLostVideo } from '@/platform/camera';
import type { BegunAccident } from '@/store/slices/unfinishedSlice';
import type { FormParts } from '@/utils/formParts';

import { fieldWidth } from './FormField';

const mostPhotos = 3;

type AccidentMedia = Pick<BegunAccident, 'photos' | 'video' | 'taking'>;

/** Up to three photos and a video for an accident report. Draw `block` in the form. */
export function useAccidentMedia(begun?: AccidentMedia) {
  const photos = usePhotos(mostPhotos, begun?.photos, { wasBusy: begun?.taking === 'photo' });
  const { uploadImageModel, videoData, isImageUploading, ToastComponent } = useImageUpload();
  const [begunVideo, setBegunVideo] = useState(begun?.video);
  useLostFiles(begunVideo ? [begunVideo] : [], () => setBegunVideo(undefined));
  const wasFilming = begun?.taking === 'video';
  useEffect(() => {
    if (wasFilming) void takeLostVideo().then(lost => lost && setBegunVideo(lost));
  }, [wasFilming]);
  const video = videoData ?? begunVideo;
  const assets = video?.assets ?? [];
  const filming = isImageUploading ? 'video' : undefined;

  return {
    held: { photos: photos.photos, video, taking: photos.isBusy ? 'photo' : filming } satisfies AccidentMedia,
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
        <VideoField
          video={video}
          add={() => uploadImageModel(true)}
          isBusy={isImageUploading}
          width={fieldWidth}
        />
        {ToastComponent}
      </>
    ),
  };
}
