import { useState } from 'react';
import { StyleSheet, type ImageProps } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';

import { ImageViewerModal } from './ImageViewerModal';
import { RemoteImage } from './RemoteImage';

type Props = Pick<ImageProps, 'resizeMode'> & {
  uri: string;
  /** What the picture shows, for those who can't see it. */
  label: string;
  /** In layout units. */
  width?: number;
  height?: number;
};

/** A small picture. A press shows it whole. */
export function PreviewImage({ uri, label, width = 50, height = 50, resizeMode = 'cover' }: Props) {
  // Set by the first press. Only then is the viewer made, since a long report has many pictures.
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
