import { AxiosError, type AxiosInstance, type InternalAxiosRequestConfig } from 'axios';

/**
 * `text` is the raw body of an answer; `body` is written as JSON. With 'no answer' the request never went out; with a
 * 'lost answer' it has arrived.
 */
export type FakeAnswer = { status?: number; body?: unknown; text?: string } | 'no answer' | 'lost answer';

export type SentRequest = {
  /** "POST /drivers/12?_method=put" */
  line: string;
  /** A JSON body is parsed; of a form, the parts are listed in order. */
  body: unknown;
  headers: Record<string, unknown>;
};

type Form = { getParts(): { fieldName: string; string?: string; uri?: string }[] };

function readBody(data: unknown) {
  if (typeof data === 'string') return JSON.parse(data);
  if (!data) return undefined;
  return (data as Form).getParts().map(part => [part.fieldName, part.string ?? part.uri]);
}

/** Stands in for the network below an HTTP client, so that a test runs everything that the client does. */
export function fakeNetwork(client: AxiosInstance) {
  const network = {
    sent: [] as SentRequest[],
    answer: (request: SentRequest): FakeAnswer | Promise<FakeAnswer> => ({ body: { status: 200 } }),
  };

  client.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    const address = client.getUri(config).slice(client.defaults.baseURL?.length);
    const request = {
      line: `${config.method?.toUpperCase()} ${address}`,
      body: readBody(config.data),
      headers: { ...config.headers.toJSON() },
    };
    network.sent.push(request);
    const answer = await network.answer(request);
    if (answer === 'lost answer')
      config.onUploadProgress?.({ progress: 1, loaded: 1, bytes: 1, lengthComputable: true });
    if (typeof answer === 'string') throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config, {});

    const { status = 200, body, text = JSON.stringify(body) } = answer;
    const response = { status, statusText: '', headers: {}, config, data: text };
    if (status >= 200 && status < 300) return response;
    throw new AxiosError(`Request failed with status code ${status}`, undefined, config, {}, response);
  };
  return network;
}
