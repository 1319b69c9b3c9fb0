import { StackActions, useNavigation } from '@react-navigation/native';

/** Closes its own screen, also while another lies over it: what was saved must not come back to be saved again. */
export function useCloseScreen(): () => void {
  const navigation = useNavigation();
  return () => navigation.dispatch({ ...StackActions.pop(), target: navigation.getState()?.key });
}
