import { useState } from 'react';
import { StyleSheet, type ImageProps } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';

import { ImageViewerModal } from './ImageViewerModal';
import { RemoteImage } from './RemoteImage';

type Props = Pick<ImageProps, 'resizeMode'> & {
  uri: string;
  /** What it shows, for those who can't see it. */
  label: string;
  /** Layout units. */
  width?: number;
  height?: number;
};

/** A small picture that a press shows whole. */
export function PreviewImage({ uri, label, width = 50, height = 50, resizeMode = 'cover' }: Props) {
  // The viewer is made at the first press: a long report has many pictures.
  const [isOpen, setIsOpen] = useState<boolean>();
  return (
    <>
      <Touchable accessibilityLabel={label} onPress={() => setIsOpen(true)}>
        <RemoteImage source={{ uri }} resizeMode={resizeMode} style={[styles.image, { width, height }]} />
      </Touchable>
      {isOpen !== undefined && <ImageViewerModal isVisible={isOpen} setIsVisible={setIsOpen} image={uri} />}
    </>
  );
}

const styles = StyleSheet.create({ image: { borderRadius: 4 } });
