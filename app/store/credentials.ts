import { secureStorage } from '@/platform/secureStorage';
import { quietly } from '@/utils/quietly';

import { loginKey } from './slices/appSlice';

const savedLoginEntry = (username: string) => `login.${loginKey(username)}`;
const accountEntry = (userId: number | string) => `password.${userId}`;

const read = async (entry: string) =>
  (await quietly(secureStorage.getItem(entry), 'A password could not be read.')) ?? null;

/** Passwords rest in the secure store alone. */
export const credentials = {
  /** Password of a remembered login; null when there is none or the store can't be read. */
  ofSavedLogin: (username: string) => read(savedLoginEntry(username)),
  rememberLogin: (username: string, password: string) =>
    secureStorage.setItem(savedLoginEntry(username), password),
  forgetLogin: (username: string) => secureStorage.removeItem(savedLoginEntry(username)),

  /** Password that the back end gave with a signed-in account. */
  ofAccount: (userId: number | string) => read(accountEntry(userId)),
  keepForAccount: (userId: number | string, password: string) =>
    secureStorage.setItem(accountEntry(userId), password),
  forgetAccount: (userId: number | string) => secureStorage.removeItem(accountEntry(userId)),
};
