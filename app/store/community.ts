import { toasting } from '@/platform/toasts';
import type { AccountSession, AccountUser } from '@/records/account';
import type { SocialUser } from '@/records/social';

import { setIsSocialApp } from './slices/appSlice';
import { setSocialAuthResponse } from './slices/socialSlice';
import { store } from './store';

/** Changes over to the drivers' network, or back to the fleet app. Both keep who is signed in to them. */
export function openCommunity(): void {
  store.dispatch(setIsSocialApp(true));
  const { auth, social } = store.getState();
  const member = social.loggedInAuth?.user;
  const isMember = ({ user }: Partial<AccountSession>) => isSamePerson(user, member);
  // Of two drivers with one phone, the second would write in the name of the first.
  if (!isMember(auth.activeUserData) && auth.allLoggedInUsers.some(isMember))
    toasting.showToast(`You are here as ${member?.full_name || member?.username}`);
}
export const leaveCommunity = () => void store.dispatch(setIsSocialApp(false));

/** Signs the person out here, whichever page they act as. Gives the token that ends at the back end. */
export function leaveNetwork(): string {
  const token = store.getState().social.loggedInAuth?.access_token ?? '';
  store.dispatch(setSocialAuthResponse({ access_token: '', token_type: 'bearer', user: null }));
  return token;
}

type WithMail = Pick<AccountUser | SocialUser, 'email'> | null | undefined;
const mailOf = (user: WithMail) => (user?.email ?? '').trim().toLowerCase();

/** Whether a fleet account and a profile of the network are one person's: only their e-mail address tells. */
export const isSamePerson = (user: WithMail, profile: WithMail) =>
  mailOf(user) !== '' && mailOf(user) === mailOf(profile);
