import { textAbout } from '@/hooks/useSave';
import { setAlertData } from '@/store/slices/generalSlice';
import { store } from '@/store/store';

/** Says how saving a tracker went. The app's own alert stays when the next screen opens. For `isInFront`, see `useSave`. */
export const showAppAlert = (
  plate: string | undefined,
  isInFront: boolean,
  title: string,
  text = 'Something went wrong',
) => {
  const description = textAbout(plate, text, isInFront);
  store.dispatch(setAlertData({ title, description, isAlert: true }));
};
