import { Image, type ImageProps } from 'react-native';

import { RemoteImage } from '@/components/media/RemoteImage';
import { useAnswer } from '@/hooks/useAnswer';
import { widthRatio } from '@/theme';

type Props = Omit<ImageProps, 'source' | 'style'> & {
  uri: string;
  /** Percent of the window's width. */
  w: number;
};

/** The ratio of a bank card, as most of these pictures show one. */
const usualRatio = 1.586;

const ratioOf = (uri: string) =>
  new Promise<number>((resolve, reject) =>
    Image.getSize(uri, (width, height) => resolve(width / height), reject),
  );

/** Shows a picture whole: its height follows from its width. */
export function FittedImage({ uri, w, ...image }: Props) {
  const { answer: ratio = usualRatio } = useAnswer(uri, () => ratioOf(uri));
  return (
    <RemoteImage
      {...image}
      source={{ uri }}
      resizeMode="contain"
      style={{ width: widthRatio(w), aspectRatio: ratio }}
    />
  );
}
