/** A file on the device, as a multipart body carries it. */
export type UploadFile = { uri: string; name: string; type: string };

/** A multipart body as plain data, in the order in which it is sent. Only the HTTP client turns it into a form. */
export type FormParts = [name: string, value: string | UploadFile][];

export const isFormParts = (body: unknown): body is FormParts =>
  Array.isArray(body) &&
  body.every(part => Array.isArray(part) && part.length === 2 && typeof part[0] === 'string');
