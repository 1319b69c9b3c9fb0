/** What the app loads once somebody is signed in, to the fleet or to the drivers' network. */
export { mainRoutes } from './mainRoutes';
export { NotToGoVehicles } from '@/screens/home/NotToGoVehicles';
export { memberRoutes, newcomerRoutes, socialRoutes } from '@/screens/social/routes';
