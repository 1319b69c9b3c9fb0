import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { openCamera, openGallery, type LaunchImageResponse } from '@/platform/camera';
import { rememberAccount } from '@/store/rememberAccount';
import { colors, heightRatio, radius, shadows, widthRatio } from '@/theme';
import { ModalFrame } from './ModalFrame';

type Capture = () => Promise<LaunchImageResponse | undefined>;

/**
 * Lets the user take or pick a photo or video. `uploadImageModel` asks whether to use the camera or the gallery; the
 * screen must draw `ToastComponent` for that. A cancelled one leaves what was there. `onCapture` gets each photo or video,
 * for screens that send it at once. With `isLogo`, see-through parts stay.
 */
export function useImageUpload(onCapture?: (media: LaunchImageResponse) => void, isLogo = false) {
  const [isChoosing, setIsChoosing] = useState(false);
  const [isVideo, setIsVideo] = useState(false);
  const [isImageUploading, setIsImageUploading] = useState(false);
  const [imageData, setImageData] = useState<LaunchImageResponse>();
  const [videoData, setVideoData] = useState<LaunchImageResponse>();

  const isCapturing = useRef(false);

  async function hold(capture: Capture, setMedia: typeof setImageData) {
    // Otherwise a second press would end as "cancelled" at once, or open a second camera over the first on an iPhone.
    if (isCapturing.current) return undefined;
    isCapturing.current = true;
    const isStillActive = rememberAccount();
    setIsImageUploading(true);
    setIsChoosing(false);
    const captured = await capture();
    const media = isStillActive() ? captured : undefined;
    if (media) setMedia(media);
    isCapturing.current = false;
    setIsImageUploading(false);
    if (media) onCapture?.(media);
    return media;
  }
  const setMedia = isVideo ? setVideoData : setImageData;
  const onCamerPress = () => hold(() => openCamera(false, isVideo), setMedia);
  const onGalleryPress = () => hold(() => openGallery(isVideo, isLogo), setMedia);

  return {
    ToastComponent: (
      <SourceChooser
        isVisible={isChoosing}
        onCamera={onCamerPress}
        onGallery={onGalleryPress}
        onCancel={() => setIsChoosing(false)}
      />
    ),
    uploadImageModel(asVideo = false) {
      setIsVideo(asVideo);
      setIsChoosing(true);
    },
    onCamerPress,
    onSelfiePress: () => hold(() => openCamera(true), setImageData),
    emptyVideoData: () => setVideoData(undefined),
    isImageUploading,
    imageData,
    videoData,
  };
}

type ChooserProps = Record<'onCamera' | 'onGallery' | 'onCancel', () => void> & { isVisible: boolean };

const title = 'Upload Media';

function SourceChooser({ isVisible, onCamera, onGallery, onCancel }: ChooserProps) {
  const choices = [
    { text: 'Camera', onPress: onCamera },
    { text: 'Gallery', onPress: onGallery },
    { text: 'Cancel', onPress: onCancel, color: colors.errorRed },
  ];
  return (
    <ModalFrame isVisible={isVisible} setIsVisible={onCancel} veil={colors.blackOpacity} label={title}>
      <View style={styles.card}>
        <ThemedText accessibilityRole="header" fontSize="heading" fontWeight="600">
          {title}
        </ThemedText>
        <ThemedText color={colors.textGrey} mt={0.5} mb={2}>
          Please Choose An Option
        </ThemedText>
        {choices.map(({ text, onPress, color = colors.solidBlue }) => (
          <Touchable key={text} onPress={onPress} style={styles.choice}>
            <ThemedText color={color} fontSize="lead">
              {text}
            </ThemedText>
          </Touchable>
        ))}
      </View>
    </ModalFrame>
  );
}

const styles = StyleSheet.create({
  card: {
    ...shadows[6],
    alignItems: 'center',
    width: widthRatio(75),
    paddingTop: heightRatio(3),
    borderRadius: radius.panel,
    backgroundColor: colors.white,
  },
  choice: {
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    minHeight: 52,
    borderTopWidth: 1,
    borderTopColor: colors.lightGrey,
  },
});
