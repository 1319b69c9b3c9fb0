import { setIsSocialApp } from './slices/appSlice';
import { store } from './store';

/** Changes over to the drivers' network, or back to the fleet app. Both keep who is signed in to them. */
export const openCommunity = () => void store.dispatch(setIsSocialApp(true));
export const leaveCommunity = () => void store.dispatch(setIsSocialApp(false));
