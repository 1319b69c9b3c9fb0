import type { MultipartFile, MultipartValue } from '@fastify/multipart';
import type { FastifyInstance, FastifyRequest } from 'fastify';

export type UploadedFile = { name: string; type: string; data: Buffer };

/** The fields of a JSON or multipart body. */
export type Body = Record<string, unknown>;

export type FormPart = { name: string; value: string | UploadedFile };

declare module 'fastify' {
  interface FastifyRequest {
    /** The parts of a multipart body in their order. */
    formParts?: FormPart[];
  }
}

/** Reads multipart bodies, so that routes find the fields as in a JSON body. */
export function readForms(app: FastifyInstance) {
  app.addHook('preValidation', async request => {
    if (!request.isMultipart()) return;
    request.formParts = await readParts(request);
    request.body = Object.fromEntries(request.formParts.map(({ name, value }) => [name, value]));
  });
}

async function readParts(request: FastifyRequest): Promise<FormPart[]> {
  const parts: FormPart[] = [];
  for await (const part of request.parts())
    parts.push({ name: part.fieldname, value: part.type === 'file' ? await fileOf(part) : textOf(part) });
  return parts;
}

const fileOf = async (part: MultipartFile): Promise<UploadedFile> => ({
  name: part.filename,
  type: part.mimetype,
  data: await part.toBuffer(),
});

const textOf = (part: MultipartValue) => String(part.value ?? '');

/** The values of an indexed field: `image[0]`, `image[1]` … */
export function indexed<Value>(body: Body, field: string): Value[] {
  const values: Value[] = [];
  for (let i = 0; `${field}[${i}]` in body; i++) values.push(body[`${field}[${i}]`] as Value);
  return values;
}

export const isFile = (value: unknown): value is UploadedFile =>
  typeof value === 'object' && value !== null && 'data' in value && Buffer.isBuffer(value.data);
