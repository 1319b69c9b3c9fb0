import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { EyeIcon } from '@/components/icons';
import { Touchable } from '@/components/buttons/Touchable';
import { colors, heightRatio, radius, spacing } from '@/theme';
import { addressOfPhoto, toJpegDataUrl } from '@/utils/jpegDataUrls';

type Props = {
  /** The photo's text in the draft. */
  photo: string;
  /** Gets the address at which the photo can be shown. */
  onPress: (address: string) => void;
};

/** The photo of an answer. A press enlarges it. Memoised, since its text is some hundred kilobytes long. */
export const PhotoThumbnail = memo(function PhotoThumbnail({ photo, onPress }: Props) {
  const uri = addressOfPhoto(toJpegDataUrl(photo));
  return (
    <Touchable accessibilityLabel="View photo" onPress={() => onPress(uri)}>
      <Image source={{ uri }} resizeMode="cover" style={styles.photo} />
      <View style={styles.badge}>
        <EyeIcon width={5} height={5} />
      </View>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  photo: { width: '100%', height: heightRatio(18), borderRadius: radius.field },
  badge: {
    position: 'absolute',
    right: spacing(2),
    bottom: spacing(2),
    padding: spacing(1.5),
    borderRadius: 100,
    backgroundColor: colors.white,
  },
});
