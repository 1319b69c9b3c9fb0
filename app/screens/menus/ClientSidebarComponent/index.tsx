import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';

import { DrawerShell } from '../DrawerShell';
import { clientMenu } from './clientMenu';

/** The side menu of a company's own account. */
export const ClientSidebarComponent = () => <DrawerShell sections={clientMenu(useAppSelector(activeUser))} />;
