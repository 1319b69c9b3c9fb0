import { setTimeout as sleep } from 'node:timers/promises';

import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';

import type { World } from '../world';
import { refusal } from './answers';
import { accountOf, profileOf } from './routes';

/** How to treat the next requests that match, instead of answering them as usual. */
export type Rule = {
  /** In `path`, "*" stands for any text. The query only counts if `path` has a "?". */
  match: { method?: string; path: string };
  /**
   * For how many requests the rule holds; by default one. Rules for a number of requests take precedence over those that
   * always hold.
   */
  times?: number | 'always';
  status?: number;
  answer?: unknown;
  /** Cuts the connection without an answer. */
  drop?: boolean;
  /** Waits before it answers. Without anything else, the usual answer follows. */
  delayMs?: number;
  /** Also waits for this: see `holdNext`. */
  until?: Promise<unknown>;
};

/** A request as it arrived, without its token. `account` is the user name that it belongs to. */
export type ReceivedRequest = {
  method: string;
  path: string;
  /** The query as it was sent: "page=1&". */
  search: string;
  query: Record<string, string>;
  headers: Record<string, unknown>;
  account?: string;
  body?: unknown;
  /** The parts of a multipart body in their order, with the size of each file. */
  parts?: { name: string; value?: string; file?: { name: string; type: string; size: number } }[];
};

const controlPath = '/__control';

/** Older requests are dropped: checks carry photos, and a demo may run for days. */
const mostKept = 1000;
const secretHeaders = ['authorization', 'cookie', 'x-api-key'];
const withoutSecret = (value: unknown) => String(value).replace(/\S+$/, '…');

/** Lets a test refuse, delay or drop answers, and read the requests that arrived. */
export function createControl(world: World) {
  const received: ReceivedRequest[] = [];
  const rules: Required<Pick<Rule, 'match' | 'times'>>[] = [];

  const addRule = (rule: Rule) => void rules.push({ times: 1, ...rule });

  function clear() {
    received.length = 0;
    rules.length = 0;
  }

  function takeRule(request: ReceivedRequest): Rule | undefined {
    const matching = rules.filter(({ match }) => matches(match, request));
    const rule = matching.find(({ times }) => times !== 'always') ?? matching[0];
    if (rule && rule.times !== 'always' && --rule.times < 1) rules.splice(rules.indexOf(rule), 1);
    return rule;
  }

  async function handle(request: FastifyRequest, reply: FastifyReply) {
    if (request.url.startsWith(controlPath) || request.routeOptions.url === '/*') return;
    const record = recordOf(world, request);
    received.push(record);
    if (received.length > mostKept) received.shift();
    const rule = takeRule(record);
    if (!rule) return;
    if (rule.delayMs) await sleep(rule.delayMs);
    await rule.until;
    if (rule.drop) {
      reply.hijack();
      request.raw.socket.destroy();
      return reply;
    }
    if (rule.status || rule.answer !== undefined) {
      const status = rule.status ?? 200;
      return reply.code(status).send(rule.answer ?? { status, message: 'Refused by the test' });
    }
  }

  return { received, isFor: matches, addRule, clear, handle };
}

export type Control = ReturnType<typeof createControl>;

function matches({ method, path }: Rule['match'], request: ReceivedRequest): boolean {
  const pattern = path.split('*').map(text => text.replace(/[.+?^${}()|[\]\\]/g, '\\$&'));
  const asked = path.includes('?') ? `${request.path}?${request.search}` : request.path;
  return (!method || method === request.method) && new RegExp(`^${pattern.join('.*')}$`).test(asked);
}

function recordOf(world: World, request: FastifyRequest): ReceivedRequest {
  const { method, url, headers, formParts } = request;
  const [path, search = ''] = url.split('?');
  return {
    method,
    path: decodeURI(path),
    search,
    query: { ...(request.query as Record<string, string>) },
    headers: Object.fromEntries(
      Object.entries(headers).map(([name, value]) => [
        name,
        secretHeaders.includes(name) ? withoutSecret(value) : value,
      ]),
    ),
    account: (accountOf(world, request) ?? profileOf(world, request)?.me)?.username,
    ...(formParts
      ? {
          parts: formParts.map(({ name, value }) =>
            typeof value === 'string'
              ? { name, value }
              : { name, file: { name: value.name, type: value.type, size: value.data.length } },
          ),
        }
      : { body: request.body }),
  };
}

/**
 * Offers the control by HTTP, for trials by hand and for tests in other processes. Refuses websites, since the requests
 * hold passwords.
 */
export function controlRoutes(
  app: FastifyInstance,
  control: Control,
  world: World,
  reset: (start?: Date) => void,
) {
  app.addHook('onRequest', async ({ socket }) => {
    const isThisComputer = socket.remoteAddress === socket.localAddress;
    if (!isThisComputer) throw refusal(403, { status: 403, message: 'Only for the computer that runs it' });
  });
  app.post<{ Body: Rule }>(controlPath, async ({ body }) => {
    control.addRule(body);
    return { status: 200 };
  });
  app.get(`${controlPath}/received`, async () => control.received);
  app.post(`${controlPath}/reset`, async () => {
    reset();
    return { status: 200 };
  });
  app.post<{ Body: { username: string; user: object } }>(`${controlPath}/state`, async ({ body }, reply) => {
    const account = world.accounts.find(({ username }) => username === body.username);
    if (!account) return reply.code(404).send({ status: 404, message: 'No such account' });
    account.laidOver = { ...account.laidOver, ...body.user };
    return { status: 200 };
  });
}
