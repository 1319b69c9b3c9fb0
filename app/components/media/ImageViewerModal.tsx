import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { CloseFillIcon } from '@/components/icons';
import { Touchable } from '@/components/buttons/Touchable';
import { ZoomableImage } from '@/platform/ZoomableImage';
import { colors, heightRatio, hitSlop, widthRatio } from '@/theme';

import { ModalLayout } from '@/components/dialogs/ModalLayout';

type Props = {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  /** Its address. */
  image?: string;
};

/** One picture over the whole screen. */
export function ImageViewerModal({ isVisible, setIsVisible, image = '' }: Props) {
  const [settledImage, setSettledImage] = useState('');
  const settle = () => setSettledImage(image);
  return (
    <ModalLayout isVisible={isVisible} setIsVisible={setIsVisible}>
      <View style={styles.panel}>
        <ZoomableImage uri={image} style={styles.image} onLoadEnd={settle} onError={settle} />
        {settledImage !== image && (
          <ActivityIndicator size="large" color={colors.white} style={styles.spinner} />
        )}
        <Touchable
          accessibilityLabel="Close"
          hitSlop={hitSlop}
          style={styles.close}
          onPress={() => setIsVisible(false)}
        >
          <CloseFillIcon width={7} height={7} fill={colors.lightGreen} />
        </Touchable>
      </View>
    </ModalLayout>
  );
}

const styles = StyleSheet.create({
  panel: { width: widthRatio(100), height: heightRatio(100), backgroundColor: colors.black },
  image: { flex: 1 },
  spinner: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  close: {
    position: 'absolute',
    top: 50,
    right: 20,
    padding: 6,
    borderRadius: widthRatio(2),
    backgroundColor: colors.borderGrey,
  },
});
