import { navigate } from './navigationRef';
import type { Args, RouteName, Target } from './routeParams';

/** Names a route with its parameters, for a table; `open` goes there. */
export const target = <Name extends RouteName>(name: Name, ...params: Args<Name>) =>
  [name, ...params] as unknown as Target;

export const open = (to: Target): void => (navigate as (...to: Target) => void)(...to);
