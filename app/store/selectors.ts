import { companyOf } from './records/account';
import type { RootState } from './store';

export const activeUser = (state: RootState) => state.auth.activeUserData.user;
export const activeUserId = (state: RootState) => activeUser(state)?.id;
export const activeRole = (state: RootState) => activeUser(state)?.role;
export const activeCompany = (state: RootState) => companyOf(activeUser(state));
/** Only true counts as connected; not yet known doesn't. */
export const isConnected = (state: RootState) => state.network.isConnected === true;
