import type { FastifyInstance, FastifyRequest } from 'fastify';

import type { Account } from '../domains/accounts';
import type { World } from '../world';
import { refusal } from './answers';
import type { Body } from './bodies';

/** What a route gets to know of its request. `Sent` names the fields that it reads of the body. */
export type OpenCall<Sent = Body> = {
  world: World;
  query: Record<string, string | undefined>;
  params: Record<string, string>;
  body: Sent;
};

/** A request of somebody who is signed in. */
export type Call<Sent = Body> = OpenCall<Sent> & { account: Account; token: string };

/** Method and path of each request that is answered, with what it answers. Bodies have the shape that the route names. */
export type Routes = Record<`${'GET' | 'POST' | 'PUT'} /${string}`, (call: Call<any>) => unknown>;
export type OpenRoutes = Record<`${'GET' | 'POST' | 'PUT'} /${string}`, (call: OpenCall<any>) => unknown>;

const bearerOf = (request: FastifyRequest) => request.headers.authorization?.match(/^Bearer (.+)$/)?.[1];

/** The account whose token the request carries. */
export function accountOf(world: World, request: FastifyRequest): Account | undefined {
  const token = bearerOf(request);
  const username = token && !world.endedTokens.has(token) ? token.split('.')[1] : undefined;
  return world.accounts.find(account => account.username === username);
}

function callOf(world: World, request: FastifyRequest): OpenCall {
  return {
    world,
    query: request.query as OpenCall['query'],
    params: request.params as OpenCall['params'],
    body: (request.body ?? {}) as Body,
  };
}

function mount(
  app: FastifyInstance,
  routes: OpenRoutes,
  answer: (route: string, request: FastifyRequest) => unknown,
) {
  for (const route of Object.keys(routes)) {
    const [method, url] = route.split(' ');
    app.route({ method, url, handler: async request => (await answer(route, request)) ?? null });
  }
}

/** Routes for which nobody has to be signed in. */
export const mountOpen = (app: FastifyInstance, world: World, routes: OpenRoutes) =>
  mount(app, routes, (route, request) => routes[route as keyof OpenRoutes](callOf(world, request)));

export const mountSignedIn = (app: FastifyInstance, world: World, routes: Routes) =>
  mount(app, routes as OpenRoutes, (route, request) => {
    const account = accountOf(world, request);
    if (!account) throw refusal(401, { message: 'Unauthenticated.' });
    return routes[route as keyof Routes]({ ...callOf(world, request), account, token: bearerOf(request)! });
  });
