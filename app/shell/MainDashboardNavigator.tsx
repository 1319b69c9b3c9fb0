import { createStackNavigator } from '@react-navigation/stack';

import { UserRole } from '@/constants/userRoles';
import { screens } from '@/navigation/screens';
import { useAppSelector } from '@/store/hooks';
import { activeRole } from '@/store/selectors';

import { lazyScreen, recordScreen } from './lazyScreen';
import type { Screen } from './routes';
import { screenLayout } from './screenLayout';

const Stack = createStackNavigator();

const managerHome = recordScreen(() => require('@/screens/home/DashboardScreen').DashboardScreen);
const installerHome = lazyScreen(() => require('@/screens/home/InstallerDashboard').InstallerDashboard);
const driverHome = recordScreen(() => require('@/screens/home/DriverDashboard').DriverDashboard);
const assetDetail = recordScreen(() => require('@/screens/home/AssetDetailModal').AssetDetailModal);

const homes: Partial<Record<UserRole, Screen>> = {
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
    <Stack.Navigator
      screenLayout={screenLayout}
      screenOptions={{ headerShown: false, gestureEnabled: false, cardStyle: { flex: 1 } }}
    >
      <Stack.Screen name={screens.main.dashboard} component={Home} />
      <Stack.Screen name={screens.main.assetDetailModal} component={assetDetail} />
    </Stack.Navigator>
  );
}
