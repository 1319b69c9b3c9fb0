import { navigate, navigationRef, socialScreens } from '@/navigation';
import { socialService } from '@/services/socialService';
import { isOnNetwork } from '@/store/selectors';
import { setSocialAuthResponse } from '@/store/slices/socialSlice';
import { store } from '@/store/store';

const isWelcomeInFront = () =>
  navigationRef.getCurrentRoute()?.name === socialScreens.dashboard && !isOnNetwork(store.getState());

/** Signs the person out, whichever page they act as. Without an answer they are signed out here all the same. */
export async function signOut(): Promise<void> {
  const token = store.getState().social.loggedInAuth?.access_token ?? '';
  store.dispatch(setSocialAuthResponse({ access_token: '', token_type: 'bearer', user: null }));
  const isConfirmed = await socialService.logout(token).then(
    () => true,
    () => false,
  );
  if (isConfirmed && isWelcomeInFront()) navigate(socialScreens.login);
}
