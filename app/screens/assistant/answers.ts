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
