import { StackActions } from '@react-navigation/native';

import type { Id } from '@/records/common';

import { navigate, navigationRef } from './navigationRef';
import type { Args, RouteName, Target } from './routeParams';

/** Names a route with its parameters, for a table; `open` goes there. */
export const target = <Name extends RouteName>(name: Name, ...params: Args<Name>) =>
  [name, ...params] as unknown as Target;

export const open = (to: Target): void => (navigate as (...to: Target) => void)(...to);

/** What a route shows, as its parameters name it. */
function recordIn(params: object = {}): Id | undefined {
  const { id, torque_id, item } = params as { id?: Id; torque_id?: Id; item?: { id?: Id } };
  return id ?? torque_id ?? item?.id;
}

/**
 * Opens what a tapped notification is about. Another record of its kind may be open, with a comment half written: it
 * stays below. A third takes the place of the second, or the way home would lead through a day's notifications.
 */
export function openOver(to: Target): void {
  const [name, params] = to;
  const routes = (navigationRef.isReady() && navigationRef.getRootState()?.routes) || [];
  const [held, ...others] = routes.filter(route => route.name === name);
  const isOther = held && others.length === 0 && String(recordIn(held.params)) !== String(recordIn(params));
  if (isOther) navigationRef.dispatch(StackActions.push(name, params));
  else open(to);
}
