/** What the app loads for the drivers' network. */
export { memberRoutes, newcomerRoutes, socialRoutes } from '@/screens/social/routes';
