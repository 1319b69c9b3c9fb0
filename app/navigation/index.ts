export {
  goBack,
  isFocusedRoute,
  isRouteBuilt,
  navigate,
  navigationRef,
  replace,
  resetTo,
} from './navigationRef';
export { screens, socialScreens } from './screens';
