import { StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { Touchable } from '@/components/buttons/Touchable';
import { RatioImage } from '@/components/media/RatioImage';
import { colors, radius, widthRatio } from '@/theme';
import { hexToRgba } from '@/utils/colors';

type Props = {
  image?: string;
  /** Without it, the portrait can't be changed. */
  onPress?: () => void;
};

/** A portrait. A press takes another one. */
export const ProfilePic = ({ image, onPress }: Props) => (
  <View style={styles.frame}>
    {image ? <RatioImage source={{ uri: image }} w={40} h={40} /> : null}
    {onPress && (
      <Touchable
        accessibilityLabel="Take a photo"
        style={[styles.cover, image ? styles.corner : styles.middle]}
        onPress={onPress}
      >
        <RatioImage source={images.camera} w={image ? 9 : undefined} h={image ? 9 : undefined} />
      </Touchable>
    )}
  </View>
);

const styles = StyleSheet.create({
  frame: {
    width: widthRatio(40),
    height: widthRatio(40),
    overflow: 'hidden',
    borderWidth: 2,
    borderColor: colors.gray,
    borderRadius: radius.card,
  },
  cover: StyleSheet.absoluteFill,
  middle: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: hexToRgba(colors.primary, 0.2),
  },
  // In the corner, so that the camera icon doesn't cover the face.
  corner: { alignItems: 'flex-end', justifyContent: 'flex-end', padding: widthRatio(1.5) },
});
