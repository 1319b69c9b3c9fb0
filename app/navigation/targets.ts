import { StackActions } from '@react-navigation/native';

import type { Id } from '@/records/common';

import { navigate, navigationRef, openRoutes, setOpenRoutes } from './navigationRef';
import type { Args, RouteName, Target } from './routeParams';
import { screens } from './screens';

/** Names a route with its parameters, for a table; `open` goes there. */
export const target = <Name extends RouteName>(name: Name, ...params: Args<Name>) =>
  [name, ...params] as unknown as Target;

export const open = (to: Target): void => (navigate as (...to: Target) => void)(...to);

/** The id of the record that a route shows. */
function recordIn(params: object = {}): Id | undefined {
  const { id, torque_id, item } = params as { id?: Id; torque_id?: Id; item?: { id?: Id } };
  return id ?? torque_id ?? item?.id;
}

/** From the home, a letter to sign is opened by a route of its own: it is the same letter. */
const kindOf = (name: string) => (name === screens.infringments ? screens.infringementAlertInApp : name);

/**
 * Opens one record, which is open once: the user returns to it, whichever way has led there. Another record of its kind
 * may be open, with a comment half written: it stays below. A third takes the place of the second, or the way home
 * would lead through a day's notifications.
 */
export function openOver(to: Target): void {
  const [name, params] = to;
  const routes = openRoutes();
  const ofKind = routes.filter(route => kindOf(route.name) === kindOf(name));
  const held = ofKind.find(route => String(recordIn(route.params)) === String(recordIn(params)));
  if (held) setOpenRoutes([...routes.slice(0, routes.indexOf(held)), { ...held, params }]);
  else if (ofKind.length === 1) navigationRef.dispatch(StackActions.push(name, params));
  else open(to);
}
