import { StackActions, useNavigation } from '@react-navigation/native';

import type { Args, RouteName } from '@/navigation';

type StackAction = ReturnType<(typeof StackActions)[keyof typeof StackActions]>;

/**
 * Leaves its own screen and no other, also while another lies over it: what was saved must not come back to be saved
 * again, and a late answer must not close what the user has opened since.
 */
export function useOwnRoute() {
  const navigation = useNavigation();
  // With a target, the action is about the route that it comes from.
  const dispatch = (action: StackAction) =>
    navigation.dispatch({ ...action, target: navigation.getState()?.key });
  return {
    isFocused: () => navigation.isFocused(),
    close: () => dispatch(StackActions.pop()),
    replace: <Name extends RouteName>(name: Name, ...[params]: Args<Name>) =>
      dispatch(StackActions.replace(name, params)),
  };
}
