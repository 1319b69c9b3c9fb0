import { navigate, navigationRef, socialScreens } from '@/navigation';
import { socialService } from '@/services/socialService';
import { leaveNetwork } from '@/store/community';
import { isOnNetwork } from '@/store/selectors';
import { store } from '@/store/store';

const isWelcomeInFront = () =>
  navigationRef.getCurrentRoute()?.name === socialScreens.dashboard && !isOnNetwork(store.getState());

/** Signs the person out, whichever page they act as. Goes on even if the back end doesn't answer. */
export async function signOut(): Promise<void> {
  const isConfirmed = await socialService.logout(leaveNetwork()).then(
    () => true,
    () => false,
  );
  if (isConfirmed && isWelcomeInFront()) navigate(socialScreens.login);
}
