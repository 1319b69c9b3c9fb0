import { memo } from 'react';
import { Image, StyleSheet, type ImageSourcePropType } from 'react-native';

import { CachedPicture } from '@/components/media/CachedPicture';
import { colors } from '@/theme';

import { socialImages } from '../assets/socialImages';

type Props = {
  /** From `pictureOf`. */
  picture: ImageSourcePropType;
  /** In points. */
  size?: number;
};

/** A round picture of somebody. Screen readers skip it, since the name stands beside it. */
export const Avatar = memo(function Avatar({ picture, size = 40 }: Props) {
  const look = [styles.picture, { width: size, height: size, borderRadius: size / 2 }];
  return typeof picture === 'object' && 'uri' in picture && picture.uri ? (
    <CachedPicture uri={picture.uri} placeholder={socialImages.placeHolder} style={look} />
  ) : (
    <Image source={picture} resizeMode="contain" style={look} />
  );
}, isSame);

const addressOf = (picture: ImageSourcePropType) =>
  typeof picture === 'object' && 'uri' in picture ? picture.uri : picture;

function isSame(a: Props, b: Props) {
  return a.size === b.size && addressOf(a.picture) === addressOf(b.picture);
}

const styles = StyleSheet.create({ picture: { backgroundColor: colors.gray } });
