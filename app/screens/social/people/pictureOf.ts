import type { ImageSourcePropType } from 'react-native';

import { images } from '@/assets/images';
import { isSet, type SocialUser } from '@/records/social';

import { socialImages } from '../assets/socialImages';

type Pictured = Pick<SocialUser, 'profile_pic' | 'drovik'> | null | undefined;

/** Somebody without a picture is shown by the fleet app's logo if they came from there. */
export function pictureOf(user: Pictured): ImageSourcePropType {
  if (user?.profile_pic) return { uri: user.profile_pic };
  return isSet(user?.drovik) ? images.logo : socialImages.placeHolder;
}

/** The same where the network's own placeholder stands for everybody. */
export const facelessPictureOf = (user: Pictured) => pictureOf({ profile_pic: user?.profile_pic });
