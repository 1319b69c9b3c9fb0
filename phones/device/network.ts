import { fileAccess, MissingFile } from './files';
import type { Around } from './natives';

type Heads = [name: string, value: string][];

/** A part of a form: a text, or the address of a file. */
type Part = { headers: Heads | Record<string, string>; string?: string; uri?: string };
type Body = { string?: string; base64?: string; formData?: Part[] };

const boundary = 'a-part-of-the-form';

export function network(around: Around) {
  const { device, emit, expo, requests, localize } = around;
  const { read } = fileAccess(around);

  const asForm = (parts: Part[]) =>
    Buffer.concat([
      ...parts.flatMap(({ headers, string, uri }) => {
        const heads = Array.isArray(headers) ? headers : Object.entries(headers);
        const head = heads.map(([name, value]) => `${name}: ${value}\r\n`).join('');
        return [`--${boundary}\r\n${head}\r\n`, uri ? read(uri) : string!, '\r\n'].map(piece =>
          Buffer.from(piece),
        );
      }),
      Buffer.from(`--${boundary}--\r\n`),
    ]);

  function contentOf(body: Body | Uint8Array | undefined, headers: Headers) {
    if (!body) return undefined;
    if ('length' in body) return Buffer.from(body);
    if (body.base64 !== undefined) return Buffer.from(body.base64, 'base64');
    if (!body.formData) return body.string;
    headers.set('content-type', `multipart/form-data; boundary=${boundary}`);
    return asForm(body.formData);
  }

  async function send(method: string, address: string, heads: Heads, body?: Body | Uint8Array) {
    if (device.isOffline) throw new Error('There is no network.');
    const headers = new Headers([...heads].filter(([name]) => name.toLowerCase() !== 'content-length'));
    const content = /^(GET|HEAD)$/.test(method) ? undefined : (contentOf(body, headers) as BodyInit);
    const request = { line: `${method} ${address.replace(/^\w+:\/\/[^/]+/, '')}`, status: 0 };
    requests.push(request);
    const answer = await fetch(localize(address), { method, headers, body: content });
    request.status = answer.status;
    return answer;
  }

  let lastId = 0;
  /** Answers by events, as React Native's own module does. */
  async function exchange(id: number, ...request: Parameters<typeof send>) {
    try {
      const answer = await send(...request);
      const text = await answer.text();
      emit('didReceiveNetworkResponse', [id, answer.status, Object.fromEntries(answer.headers), answer.url]);
      emit('didReceiveNetworkData', [id, text]);
      emit('didCompleteNetworkResponse', [id, null, false]);
    } catch (error) {
      // An iPhone never answers a request whose file is missing.
      if (device.platform === 'ios' && error instanceof MissingFile) return;
      emit('didCompleteNetworkResponse', [id, String(error), false]);
    }
  }

  type Query = { method: string; url: string; headers: Record<string, string>; data: Body };
  const Networking = {
    android: {
      sendRequest: (method: string, url: string, id: number, headers: Heads, body: Body) =>
        void exchange(id, method, url, headers, body),
    },
    ios: {
      sendRequest({ method, url, headers, data }: Query, tell: (id: number) => void) {
        tell(++lastId);
        void exchange(lastId, method, url, Object.entries(headers), data);
      },
    },
  };

  class NativeResponse extends expo.SharedObject {
    answer!: Response;
    get _rawHeaders() {
      return [...this.answer.headers];
    }
    get status() {
      return this.answer.status;
    }
    get statusText() {
      return this.answer.statusText;
    }
    get url() {
      return this.answer.url;
    }
    get redirected() {
      return this.answer.redirected;
    }
    async startStreaming() {
      return new Uint8Array(await this.answer.arrayBuffer());
    }
    cancelStreaming() {}
    text() {
      return this.answer.text();
    }
    arrayBuffer() {
      return this.answer.arrayBuffer();
    }
  }

  class NativeRequest extends expo.SharedObject {
    constructor(private response: NativeResponse) {
      super();
    }
    async start(url: string, { method, headers }: { method: string; headers: Heads }, body?: Uint8Array) {
      this.response.answer = await send(method, url, headers, body);
    }
    cancel() {}
  }

  return {
    Networking: Networking[device.platform],
    ExpoFetchModule: { NativeRequest, NativeResponse },
    RNCNetInfo: {
      getCurrentState: async () => ({
        type: device.isOffline ? 'none' : 'wifi',
        isConnected: !device.isOffline,
        isInternetReachable: !device.isOffline,
        details: { isConnectionExpensive: false },
      }),
    },
  };
}
