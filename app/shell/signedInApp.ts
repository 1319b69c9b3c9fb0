/** What the app loads once somebody is signed in. */
export { mainRoutes } from './mainRoutes';
export { NotToGoVehicles } from '@/screens/home/NotToGoVehicles';
