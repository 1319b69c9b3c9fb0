import type { ImageSourcePropType } from 'react-native';

import { images } from '@/assets/images';
import { isSet, type SocialUser } from '@/records/social';

import { socialImages } from '../assets/socialImages';

type Pictured = Pick<SocialUser, 'profile_pic' | 'drovik'> | null | undefined;

/** The picture of a person. Without one, members who came from the fleet app get its logo. */
export function pictureOf(user: Pictured): ImageSourcePropType {
  if (user?.profile_pic) return { uri: user.profile_pic };
  return isSet(user?.drovik) ? images.logo : socialImages.placeHolder;
}

/** For places where everybody without a picture gets the network's placeholder. */
export const facelessPictureOf = (user: Pictured) => pictureOf({ profile_pic: user?.profile_pic });
