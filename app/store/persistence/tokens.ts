import { secureStorage } from '@/platform/secureStorage';

import type { AccountSession } from '@/records/account';
import type { SocialAuth } from '@/records/social';
import { quietly } from '@/utils/quietly';

import type { AuthState } from '../slices/authSlice';
import type { SocialState } from '../slices/socialSlice';
import { readTwice } from './readTwice';

/** Keeps a slice's bearer tokens in the secure store instead of its record, and puts them back at the restore. */
export type TokenKeeper<State> = {
  take(state: State): { state: State; tokens: Record<string, string> };
  putBack(state: State): Promise<State>;
};

const accountKey = (account: Partial<AccountSession>) => `token.${account.user?.id}`;
const withoutToken = <T extends { access_token?: string }>(holder: T): T => ({ ...holder, access_token: '' });

const authTokens: TokenKeeper<AuthState> = {
  take: state => ({
    state: {
      activeUserData: state.activeUserData.user ? withoutToken(state.activeUserData) : {},
      access_token: state.access_token && '',
      allLoggedInUsers: state.allLoggedInUsers.map(withoutToken),
    },
    tokens: Object.fromEntries(
      state.allLoggedInUsers
        .filter(account => account.access_token)
        .map(account => [accountKey(account), account.access_token]),
    ),
  }),

  /** An account without its token could neither work nor sign in again: it is dropped. */
  async putBack(state) {
    const accounts = await Promise.all(
      state.allLoggedInUsers.map(async account => ({
        ...account,
        access_token: (await read(accountKey(account))) ?? '',
      })),
    );
    const signedIn = accounts.filter(account => account.access_token);
    const wasActive = state.activeUserData;
    const active = signedIn.find(account => account.user.id === wasActive.user?.id);
    if (active)
      return {
        activeUserData: { ...wasActive, access_token: active.access_token },
        access_token: active.access_token,
        allLoggedInUsers: signedIn,
      };
    const [next] = signedIn;
    return {
      activeUserData: next ?? {},
      access_token: next?.access_token ?? state.access_token,
      allLoggedInUsers: signedIn,
    };
  },
};

/** Each profile has its own entry: should the app end between two writes, nobody gets somebody else's token. */
const profileKey = ({ user }: SocialAuth) => `social.token.${user?.id}`;

const socialTokens: TokenKeeper<SocialState> = {
  take: state => ({
    state: {
      ...state,
      socialAuth: withoutToken(state.socialAuth),
      loggedInAuth: state.loggedInAuth && withoutToken(state.loggedInAuth),
      // A like that was on its way would stay "being sent" for ever.
      updatedPosts: {},
    },
    tokens: Object.fromEntries(
      [state.loggedInAuth, state.socialAuth].flatMap(auth =>
        auth?.access_token ? [[profileKey(auth), auth.access_token]] : [],
      ),
    ),
  }),
  async putBack(state) {
    const withToken = async (auth: SocialAuth) => ({
      ...auth,
      access_token: (await read(profileKey(auth))) ?? '',
    });
    return {
      ...state,
      socialAuth: await withToken(state.socialAuth),
      loggedInAuth: state.loggedInAuth && (await withToken(state.loggedInAuth)),
    };
  },
};

export const tokenKeepers = { auth: authTokens, social: socialTokens };

/** A token that the secure store can't give is lost; the app goes on without it. */
const read = (key: string) => quietly(readTwice(secureStorage, key), 'A token could not be read.');
