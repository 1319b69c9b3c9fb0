import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { CloseFillIcon } from '@/components/icons';
import { Touchable } from '@/components/buttons/Touchable';
import { colors, hitSlop, radius } from '@/theme';

import { ModalFrame } from '@/components/dialogs/ModalFrame';
import { ModalLayout } from '@/components/dialogs/ModalLayout';

import { PictureGallery } from './PictureGallery';
import { ZoomablePicture } from './ZoomablePicture';

type Props = {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  /** Address of a single picture. */
  image?: string;
  /** Instead of `image`: the addresses of several. */
  images?: string[];
  /** Which of `images` shows first. */
  initialIndex?: number;
};

/** Shows a picture over the whole screen, or several to swipe through. */
export function ImageViewerModal({ isVisible, setIsVisible, image = '', images, initialIndex }: Props) {
  const clock = useContext(SafeAreaInsetsContext)?.top ?? 0;
  if (images)
    return (
      <ModalFrame
        isVisible={isVisible}
        setIsVisible={setIsVisible}
        veil="rgba(0, 0, 0, 0.95)"
        closesOutside
        label="Photos"
      >
        <PictureGallery images={images} initialIndex={initialIndex} onClose={() => setIsVisible(false)} />
      </ModalFrame>
    );
  return (
    <ModalLayout isVisible={isVisible} setIsVisible={setIsVisible} isWhole>
      <View style={styles.panel}>
        <ZoomablePicture uri={image} isDark style={styles.image} />
        <Touchable
          accessibilityLabel="Close"
          hitSlop={hitSlop}
          // Below the clock, which newer iPhones have lower down.
          style={[styles.close, { top: Math.max(50, clock + 10) }]}
          onPress={() => setIsVisible(false)}
        >
          <CloseFillIcon width={7} height={7} fill={colors.lightGreen} />
        </Touchable>
      </View>
    </ModalLayout>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, alignSelf: 'stretch', backgroundColor: colors.black },
  image: { flex: 1 },
  close: {
    position: 'absolute',
    right: 20,
    padding: 6,
    borderRadius: radius.field,
    backgroundColor: colors.borderGrey,
  },
});
