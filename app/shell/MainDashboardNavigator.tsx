import { createStackNavigator } from '@react-navigation/stack';
import type { ComponentType } from 'react';

import { idOfItem, lazyScreen, recordScreen } from '@/components/routes/lazyScreen';
import { UserRole } from '@/constants/userRoles';
import { screens } from '@/navigation/screens';
import { AssetDetailModal } from '@/screens/home/AssetDetailModal';
import { DashboardScreen } from '@/screens/home/DashboardScreen';
import { DriverDashboard } from '@/screens/home/DriverDashboard';
import { InstallerDashboard } from '@/screens/home/InstallerDashboard';
import { useAppSelector } from '@/store/hooks';
import { activeRole } from '@/store/selectors';

import { screenLayout } from '@/components/routes/screenLayout';

import { stackOptions } from './stackOptions';

const Stack = createStackNavigator();

const managerHome = recordScreen(() => DashboardScreen);
const installerHome = lazyScreen(() => InstallerDashboard);
const driverHome = recordScreen(() => DriverDashboard);
const assetDetail = recordScreen(() => AssetDetailModal, idOfItem);

const homes: Partial<Record<UserRole, typeof driverHome>> = {
  [UserRole.Signatory]: managerHome,
  [UserRole.Guest]: managerHome,
  [UserRole.Client]: managerHome,
  [UserRole.Installer]: installerHome,
};

/** The home of the user's role, and what its map opens. */
export function MainDashboardNavigator() {
  const role = useAppSelector(activeRole);
  const Home = (role && homes[role]) ?? driverHome;
  return (
    <Stack.Navigator screenLayout={screenLayout} screenOptions={stackOptions}>
      <Stack.Screen name={screens.main.dashboard} component={Home} />
      <Stack.Screen name={screens.main.assetDetailModal} component={assetDetail as ComponentType} />
    </Stack.Navigator>
  );
}
