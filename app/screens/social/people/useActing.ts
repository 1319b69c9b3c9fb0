import type { Id } from '@/records/common';
import type { SocialUser } from '@/records/social';
import { useAppSelector } from '@/store/hooks';
import { actingProfile, actingProfileId } from '@/store/selectors';
import { store } from '@/store/store';

/** While nobody is signed in, no screen asks who acts. */
const nobody: SocialUser = { id: '' };

/** Who acts on the network: the person, or one of their pages. Changes when the profile is saved or loaded. */
export const useActing = (): SocialUser => useAppSelector(actingProfile) ?? nobody;

/** Who acts at this moment, for requests. */
export const actingId = (): Id => actingProfileId(store.getState()) ?? nobody.id;
