import type { AxiosRequestConfig } from 'axios';

import type { Id } from '@/records/common';
import type { UploadFile } from '@/utils/formParts';

import { apiInstanceSocial, isAcceptedRecord, whileItMoves } from '../api';

type Value = Id | UploadFile;

/**
 * The fields of a request, in the order in which they are sent. Empty ones are left out; a list becomes one field for each
 * entry.
 */
export type Fields = Record<string, Value | Value[] | undefined | null>;

type Options = {
  /** The token of another profile than the acting one. It is used only while nobody is signed in. */
  token?: string;
  /** Any HTTP status from 200 to 299 is a success, unless the body refuses. */
  acceptsAny?: boolean;
};

const partsOf = (fields: Fields) =>
  Object.entries(fields).flatMap(([name, value]) =>
    [value]
      .flat()
      .filter(one => one !== undefined && one !== null)
      .map((one): [string, string | UploadFile] => [name, typeof one === 'object' ? one : String(one)]),
  );

/** For a field that is left out when it is empty or 0. */
export const ifSet = <Something>(value: Something) => value || undefined;

/** The one way in which the app calls the drivers' network. Gives the body of the answer. */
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

  // Uploads of pictures may take as long as they move.
  const isLarge = parts.some(([, value]) => typeof value === 'object');
  const { status, data } = await (isLarge ? whileItMoves(post) : post());
  if ((!acceptsAny && status !== 200) || !isAcceptedRecord(data)) throw data;
  return data;
}
