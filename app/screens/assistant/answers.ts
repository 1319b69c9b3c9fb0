import { appConstants } from '@/constants/appConstants';

import { greetings, helloTo } from './aiTypoGraphy';

/** A question or answer, exactly as it was sent or received. */
export type ChatbotMessage = { message: string; fromUser: boolean };

/** Whether an answer is one of the assistant's known sentences. Everything else is a table with commas. */
export const isSentence = (text: string, name: string | undefined) =>
  greetings.has(text) || text === helloTo(name);

/** The table's rows and cells. Every comma separates two cells, since there are no quotes. */
export const parseStringData = (text: string): string[][] =>
  text.split(/\r?\n/).map(row => row.split(',').map(cell => cell.trim()));

export const isImageURL = (cell: string) => /^https?:\/\/.*\.(jpg|jpeg|png|gif|bmp|webp)$/i.test(cell);

function parsed(address: string): URL | undefined {
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
}

const { server, mediaUrl, socialServer } = appConstants;
const ownHosts = [server, mediaUrl, socialServer].map(address => parsed(address)?.host);

/**
 * The addresses of the pictures in a cell. None if one of them is on a foreign host: a planted picture could tell its
 * owner what the assistant writes into its address. The addresses are returned as they were parsed, since phones read some
 * characters differently.
 */
export function picturesIn(cell: string): string[] {
  if (!isImageURL(cell)) return [];
  const addresses = cell.split(/ +/).map(parsed);
  const isOwn = addresses.every(address => address && ownHosts.includes(address.host));
  return isOwn ? addresses.map(String) : [];
}
