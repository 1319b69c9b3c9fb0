import { setAlertData } from '@/store/slices/generalSlice';
import { store } from '@/store/store';

/** The app's own alert: it is still there on the screen that follows. */
export const showAppAlert = (title: string, description: string) =>
  void store.dispatch(setAlertData({ title, description, isAlert: true }));

export const somethingWrong = 'Something went wrong';

/** No answer came, or none that can be read. */
export const tellNoAnswer = () => showAppAlert('Error', somethingWrong);
