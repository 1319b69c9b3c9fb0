import { appConstants } from '@/constants/appConstants';

import { greetings, helloTo } from './aiTypoGraphy';

/** One entry of the transcript, exactly as it was sent or received. */
export type ChatbotMessage = { message: string; fromUser: boolean };

/** Everything that the assistant says is a table of lines and commas, but for its known sentences. */
export const isSentence = (text: string, name: string | undefined) =>
  greetings.has(text) || text === helloTo(name);

/** Rows of cells. Every comma parts two cells: there are no quotes. */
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
 * The addresses of the pictures that a cell stands for. None where one of them lies with a stranger: whoever has planted
 * it in a note would be told what the assistant writes into it. They are given as they were read, since phones read some
 * characters otherwise.
 */
export function picturesIn(cell: string): string[] {
  if (!isImageURL(cell)) return [];
  const addresses = cell.split(/ +/).map(parsed);
  const isOwn = addresses.every(address => address && ownHosts.includes(address.host));
  return isOwn ? addresses.map(String) : [];
}
