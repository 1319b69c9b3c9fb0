import multipart from '@fastify/multipart';
import fastify, { type FastifyError } from 'fastify';

import { refusal } from './core/answers';
import { readForms } from './core/bodies';
import { createClock } from './core/clock';
import { controlRoutes, createControl } from './core/control';
import { here } from './core/files';
import { isFromOwnPage } from './core/ownPages';
import { mountOpen, mountSignedIn, mountSocial } from './core/routes';
import { handToBundler, serveWebApp } from './core/webApp';
import { accidentRoutes } from './domains/accidentRoutes';
import { activityRoutes, activityRoutes2 } from './domains/activity';
import { assistant } from './domains/assistant';
import { cameras } from './domains/cameras';
import { checkRoutes } from './domains/checks';
import { customerRoutes } from './domains/customers';
import { driverRoutes } from './domains/drivers';
import { formRoutes } from './domains/forms';
import { gapReportRoutes } from './domains/gapReports';
import { generalRoutes } from './domains/general';
import { helpCentreRoutes } from './domains/helpCentre';
import { infringementRoutes } from './domains/infringementRoutes';
import { inductionRoutes } from './domains/inductionRoutes';
import { invoiceRoutes } from './domains/invoices';
import { lookupRoutes } from './domains/lookups';
import { media } from './domains/media';
import { notificationRoutes } from './domains/notifications';
import { pages } from './domains/pages';
import { paperRoutes } from './domains/paperRoutes';
import { plannerPages } from './domains/plannerPages';
import { positions } from './domains/positions';
import { enquiryRoutes, registrationRoutes } from './domains/registrations';
import { reviewRoutes } from './domains/review';
import { signatoryRoutes } from './domains/signatories';
import { accountRoutes, openAccountRoutes } from './domains/signIn';
import { socialActivityRoutes } from './domains/socialActivity';
import { socialCommentRoutes } from './domains/socialComments';
import { socialJobRoutes } from './domains/socialJobs';
import { openSocialRoutes, socialPeopleRoutes } from './domains/socialPeople';
import { socialPostRoutes } from './domains/socialPosts';
import { tachoScheduleRoutes } from './domains/tachoSchedules';
import { runSupportDesk, supportChatRoutes } from './domains/supportChat';
import { telematicsRoutes } from './domains/telematics';
import { relayThreads } from './domains/threads';
import { toolboxRoutes } from './domains/toolboxTalks';
import { trackerRoutes } from './domains/trackerRoutes';
import { trailerRoutes } from './domains/trailers';
import { torqueRoutes } from './domains/torque';
import { tyreRoutes } from './domains/tyres';
import { vehicleRoutes } from './domains/vehicleRoutes';
import { wheelPlanRoutes } from './domains/wheelPlans';
import { createWorld } from './world';

type StandInOptions = {
  /** Folder of the built web app, served beside the back ends. */
  dist?: string;
  /** Address of a running bundler, which gets every request that no route answers. */
  live?: string;
};

/** Large enough for a check with sixty photos in its JSON. */
const largestBody = 200 * 1024 * 1024;

const isText = (type: unknown) => /json|html/.test(String(type));

/** Everything that the app asks of the world outside, in one server. */
export async function createStandIn({ dist, live }: StandInOptions = {}) {
  const world = createWorld(createClock());
  const control = createControl(world);
  /** Begins afresh, on the given date or today. */
  const reset = (start?: Date) => {
    Object.assign(world, createWorld(createClock(start)));
    control.clear();
    ruvo.heard.length = 0;
  };

  const app = fastify({ bodyLimit: largestBody, forceCloseConnections: true });
  app.addHook('onRequest', async ({ raw }) => {
    if (!isFromOwnPage(raw)) throw refusal(403, { status: 403, message: 'Not for other websites' });
  });
  await app.register(multipart, { limits: { fileSize: largestBody, fieldSize: largestBody, parts: 1000 } });
  if (live) handToBundler(app, live);
  readForms(app);
  app.addHook('preHandler', control.handle);
  app.addHook('onSend', async (request, reply, payload) =>
    typeof payload === 'string' && isText(reply.getHeader('content-type'))
      ? payload.replaceAll(here, `${request.protocol}://${request.host}`)
      : payload,
  );
  app.setErrorHandler<FastifyError & { body?: object }>((error, _, reply) => {
    const status = error.statusCode ?? 500;
    if (status >= 500) console.error(error);
    return reply.code(status).send(error.body ?? { status, message: error.message });
  });

  await app.register(async own => controlRoutes(own, control, world, reset));
  app.route({
    method: ['GET', 'HEAD'],
    url: '/reachable',
    handler: async (_, reply) => reply.send('reachable'),
  });
  media(app, world);
  pages(app, world);
  plannerPages(app, world);
  cameras(app, world);
  const sockets = positions(app, world);
  relayThreads(sockets);
  const ruvo = assistant(app, world);
  runSupportDesk(app, sockets, world);
  mountOpen(app, world, { ...lookupRoutes, ...enquiryRoutes, ...openSocialRoutes });
  mountSocial(app, world, {
    ...socialPeopleRoutes,
    ...socialPostRoutes,
    ...socialCommentRoutes,
    ...socialActivityRoutes,
    ...socialJobRoutes,
  });
  await app.register(
    async api =>
      mountOpen(api, world, {
        ...telematicsRoutes,
        ...trackerRoutes,
        ...tachoScheduleRoutes,
        ...activityRoutes,
      }),
    { prefix: '/api/V1' },
  );
  await app.register(async api => mountOpen(api, world, activityRoutes2), { prefix: '/api/V2' });
  await app.register(
    async api => {
      mountOpen(api, world, openAccountRoutes);
      for (const routes of [
        accountRoutes,
        generalRoutes,
        gapReportRoutes,
        vehicleRoutes,
        registrationRoutes,
        driverRoutes,
        trailerRoutes,
        signatoryRoutes,
        customerRoutes,
        formRoutes,
        checkRoutes,
        reviewRoutes,
        wheelPlanRoutes,
        tyreRoutes,
        torqueRoutes,
        paperRoutes,
        infringementRoutes,
        helpCentreRoutes,
        supportChatRoutes,
        inductionRoutes,
        toolboxRoutes,
        accidentRoutes,
        notificationRoutes,
        invoiceRoutes,
      ])
        mountSignedIn(api, world, routes);
    },
    { prefix: '/api' },
  );
  await serveWebApp(app, dist);

  return { app, world, control, sockets, ruvo, reset };
}

export type StandIn = Awaited<ReturnType<typeof createStandIn>>;
