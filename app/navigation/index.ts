export {
  goBack,
  isFocusedRoute,
  isOpenRoute,
  isRouteBuilt,
  navigate,
  navigationRef,
  openAbove,
  openRoutes,
  replace,
  resetTo,
} from './navigationRef';
export { endOldCheck, reopenCheck, stepsBefore, tellNotSubmitted } from './checkRoutes';
export { isOverOpenWork } from './isOverOpenWork';
export type {
  Args,
  BegunReading,
  FileViewerParams,
  PlainRoute,
  RecordRoute,
  RouteName,
  ScreenProps,
  Target,
  VehicleRoad,
} from './routeParams';
export { screens, socialScreens } from './screens';
export { open, openOver, target } from './targets';
