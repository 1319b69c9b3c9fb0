import { textAbout } from '@/hooks/useSave';
import { setAlertData } from '@/store/slices/generalSlice';
import { store } from '@/store/store';

/**
 * Says in the app's own alert how a save about a vehicle's tracker went: it is still there on the screen that follows.
 * `isInFront` is that of `useSave`.
 */
export const showAppAlert = (
  plate: string | undefined,
  isInFront: boolean,
  title: string,
  text = 'Something went wrong',
) => {
  const description = textAbout(plate, text, isInFront);
  store.dispatch(setAlertData({ title, description, isAlert: true }));
};
