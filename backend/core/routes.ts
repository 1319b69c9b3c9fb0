import type { FastifyInstance, FastifyRequest } from 'fastify';

import type { Account } from '../domains/accounts';
import type { Profile } from '../domains/social';
import type { World } from '../world';
import { refusal } from './answers';
import type { Body, FormPart } from './bodies';

/** What a route knows of its request. `Sent` names the fields that it reads from the body. */
export type OpenCall<Sent = Body> = {
  world: World;
  query: Record<string, string | undefined>;
  params: Record<string, string>;
  body: Sent;
  /** The parts of a multipart body, for fields that come several times. */
  parts: FormPart[];
};

/** What a route knows of a request by somebody who is signed in. */
export type Call<Sent = Body> = OpenCall<Sent> & { account: Account; token: string };

/** What a route knows of a request by a member of the drivers' network, as a person or a page. */
export type SocialCall<Sent = Body> = OpenCall<Sent> & { me: Profile; session: string };

/** Routes by method and path. Each gives its answer. */
export type Routes = Record<`${'GET' | 'POST' | 'PUT'} /${string}`, (call: Call<any>) => unknown>;
export type OpenRoutes = Record<`${'GET' | 'POST' | 'PUT'} /${string}`, (call: OpenCall<any>) => unknown>;
export type SocialRoutes = Record<`POST /ai/social_${string}`, (call: SocialCall<any>) => unknown>;

const bearerOf = (request: FastifyRequest) => request.headers.authorization?.match(/^Bearer (.+)$/)?.[1];

/** The account that the request's token belongs to. */
export function accountOf(world: World, request: FastifyRequest): Account | undefined {
  const token = bearerOf(request);
  const username = token && !world.endedTokens.has(token) ? token.split('.')[1] : undefined;
  return world.accounts.find(account => account.username === username);
}

/**
 * The profile that the request's token belongs to. Here tokens come without "Bearer". A person's pages share a session, so
 * signing out ends all of them.
 */
export function profileOf({ social }: World, request: FastifyRequest) {
  const [, username, session] = request.headers.authorization?.match(/^social\.(\w+)\.(\w+)$/) ?? [];
  const me =
    session && !social.endedSessions.has(session)
      ? social.profiles.find(profile => profile.username === username)
      : undefined;
  return me && { me, session };
}

function callOf(world: World, request: FastifyRequest): OpenCall {
  return {
    world,
    query: request.query as OpenCall['query'],
    params: request.params as OpenCall['params'],
    body: (request.body ?? {}) as Body,
    parts: request.formParts ?? [],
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

/** Adds routes that need no sign-in. */
export const mountOpen = (app: FastifyInstance, world: World, routes: OpenRoutes) =>
  mount(app, routes, (route, request) => routes[route as keyof OpenRoutes](callOf(world, request)));

export const mountSignedIn = (app: FastifyInstance, world: World, routes: Routes) =>
  mount(app, routes as OpenRoutes, (route, request) => {
    const account = accountOf(world, request);
    if (!account) throw refusal(401, { message: 'Unauthenticated.' });
    return routes[route as keyof Routes]({ ...callOf(world, request), account, token: bearerOf(request)! });
  });

/** Routes in which `user_id` is who the request is about, not who acts. */
const aboutSomebody = /_(user_posts_activity|user_followers|user_info|user_pages|create_page)$/;

/**
 * The id of the profile that acts, by the request's fields. It must be the token's own. When a page is switched to, its
 * owner acts.
 */
function actorIn(route: string, { user_id, logged_in_user, switch: isSwitch }: Body) {
  if (isSwitch) return undefined;
  return logged_in_user ?? (aboutSomebody.test(route) ? undefined : user_id);
}

export const mountSocial = (app: FastifyInstance, world: World, routes: SocialRoutes) =>
  mount(app, routes as OpenRoutes, (route, request) => {
    const acting = profileOf(world, request);
    if (!acting) throw refusal(401, { message: 'Unauthenticated.' });
    const call = callOf(world, request);
    const actor = actorIn(route, call.body);
    if (actor !== undefined && String(actor) !== String(acting.me.id))
      throw refusal(403, { message: 'You are signed in as somebody else.' });
    return routes[route as keyof SocialRoutes]({ ...call, ...acting });
  });
