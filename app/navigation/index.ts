export { goBack, isFocusedRoute, navigate, navigationRef, replace, resetTo } from './navigationRef';
export { screens, socialScreens } from './screens';
