import type { AxiosRequestConfig } from 'axios';

import type { Id } from '@/records/common';
import type { UploadFile } from '@/utils/formParts';

import { apiInstanceSocial, isAcceptedRecord, whileItMoves } from '../api';

type Value = Id | UploadFile;

/** In the order in which they are sent. What isn't there is left out; a list becomes a field for each entry. */
export type Fields = Record<string, Value | Value[] | undefined | null>;

type Options = {
  /** Of another than the acting profile: it goes out only while nobody is signed in. */
  token?: string;
  /** 200 to 299 counts as a success, whatever the answer holds but a refusal. */
  acceptsAny?: boolean;
};

const partsOf = (fields: Fields) =>
  Object.entries(fields).flatMap(([name, value]) =>
    [value]
      .flat()
      .filter(one => one !== undefined && one !== null)
      .map((one): [string, string | UploadFile] => [name, typeof one === 'object' ? one : String(one)]),
  );

/** For a field that is sent only where it says something. */
export const ifSet = <Something>(value: Something) => value || undefined;

/** The one way in which the app calls the network's back end. Gives the body of the answer. */
export async function callSocial<Body = unknown>(
  name: string,
  fields: Fields,
  { token, acceptsAny }: Options = {},
): Promise<Body> {
  const parts = partsOf(fields);
  // Android can't send a form without parts.
  const body = parts.length ? parts : undefined;
  const headers = token ? { Authorization: token } : undefined;
  const post = (watch?: AxiosRequestConfig) =>
    apiInstanceSocial.post<Body>(`/ai/social_${name}`, body, { headers, ...watch });

  // Pictures may take as long as they move.
  const isLarge = parts.some(([, value]) => typeof value === 'object');
  const { status, data } = await (isLarge ? whileItMoves(post) : post());
  if ((!acceptsAny && status !== 200) || !isAcceptedRecord(data)) throw data;
  return data;
}
