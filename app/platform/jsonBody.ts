/** A stretch of a JSON text, held as the platform likes to send it. */
export type JsonPart = string | Blob;

export const toJsonPart = (text: string): JsonPart => text;

export const joinJsonParts = (parts: JsonPart[]): JsonPart => parts.join('');
