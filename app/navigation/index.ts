export {
  goBack,
  isFocusedRoute,
  isRouteBuilt,
  navigate,
  navigationRef,
  openAbove,
  replace,
  resetTo,
} from './navigationRef';
export { endOldCheck, reopenCheck, stepsBefore } from './checkRoutes';
export { screens, socialScreens } from './screens';
