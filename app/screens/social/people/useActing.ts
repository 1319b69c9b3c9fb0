import type { Id } from '@/records/common';
import type { SocialUser } from '@/records/social';
import { useAppSelector } from '@/store/hooks';
import { actingProfile } from '@/store/selectors';
import { store } from '@/store/store';

/** Of those who have signed in; only their screens ask. */
const nobody: SocialUser = { id: '' };

/** Who acts on the network: the person, or a page of theirs. Its record changes when the profile is saved or loaded. */
export const useActing = (): SocialUser => useAppSelector(actingProfile) ?? nobody;

/** The same for what is sent: whoever acts when it goes out. */
export const acting = (): SocialUser => actingProfile(store.getState()) ?? nobody;
export const actingId = (): Id => acting().id;
