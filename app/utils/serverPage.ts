import { appConstants } from '@/constants/appConstants';

/** The address of a page of the main web host, with the ids and names that belong into its path. */
export const serverPage = (folder: string, ...parts: (string | number | undefined)[]) =>
  `${appConstants.server}/${folder}/${parts.map(part => encodeURIComponent(part ?? '')).join('/')}`;
