import type { ReceivedRequest, Rule } from './core/control';
import type { StandIn } from './createServer';

/** "POST /api/save-report-v2". "*" stands for any text; the query only counts after a "?". */
export type Route = `${'GET' | 'POST' | 'PUT'} /${string}`;

function matchOf(route: Route): Rule['match'] {
  const [method, path] = route.split(' ');
  return { method, path };
}

/** Looks into a back end and changes it, for journeys in a browser and on phones. */
export const backEndOf = ({ control, world }: StandIn) => ({
  /** The requests that have arrived, in order. */
  received: (route: Route): ReceivedRequest[] =>
    control.received.filter(request => control.isFor(matchOf(route), request)),
  /** Answers the next requests in another way. */
  answerNext: (route: Route, how: Omit<Rule, 'match'>) => control.addRule({ match: matchOf(route), ...how }),
  /** Holds the next answer back until the journey calls what this gives. A delay might end too soon on a busy machine. */
  holdNext(route: Route, how: Omit<Rule, 'match' | 'until'> = {}) {
    let letGo = () => {};
    const until = new Promise<void>(resolve => (letGo = resolve));
    control.addRule({ match: matchOf(route), ...how, until });
    return letGo;
  },
  /** Changes fields in a user's record. */
  setUser(username: string, fields: object) {
    const account = world.accounts.find(held => held.username === username)!;
    account.laidOver = { ...account.laidOver, ...fields };
  },
});

/** Keeps alerts, and warnings about drivers' cards, away from the homes. */
export function greetNobody(standIn: StandIn) {
  const { answerNext } = backEndOf(standIn);
  answerNext('GET /api/dashboard_alerts/v2', { answer: { status: 200, data: {} }, times: 'always' });
  answerNext('GET /api/V1/driver/list', { answer: { data: [] }, times: 'always' });
}

/** A driver of the demo, with one of their checks. */
export function ownCheck({ world: { accounts, reports } }: StandIn, username = 'driver') {
  const driver = accounts.find(account => account.username === username)!;
  const report = reports.find(({ family, driverId }) => family === 'check' && driverId === driver.id)!;
  return { driver, report };
}
