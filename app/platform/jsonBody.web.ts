import type { JsonPart } from './jsonBody';

export type { JsonPart };

/** A browser stands still while it copies a long text that is to be sent; a blob it just hands on. */
export const toJsonPart = (text: string): JsonPart => new Blob([text]);

export const joinJsonParts = (parts: JsonPart[]): JsonPart => new Blob(parts, { type: 'application/json' });
