import { StackActions, useNavigation } from '@react-navigation/native';

import type { Args, RouteName } from '@/navigation';

type StackAction = ReturnType<(typeof StackActions)[keyof typeof StackActions]>;

/**
 * Closes its own screen and no other, even while another one lies over it: what was saved must not come back to be saved
 * again, and a late answer must not close what the user has opened since.
 */
export function useOwnRoute() {
  const navigation = useNavigation();
  // With `target`, the action is about this hook's own route, not about the one in front.
  const dispatch = (action: StackAction) =>
    navigation.dispatch({ ...action, target: navigation.getState()?.key });
  return {
    isFocused: () => navigation.isFocused(),
    close: () => dispatch(StackActions.pop()),
    replace: <Name extends RouteName>(name: Name, ...[params]: Args<Name>) =>
      dispatch(StackActions.replace(name, params)),
  };
}
