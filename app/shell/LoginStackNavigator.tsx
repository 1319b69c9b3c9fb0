import { createStackNavigator } from '@react-navigation/stack';

import { screens } from '@/navigation/screens';
import { GetStartedScreen } from '@/screens/entry/GetStartedScreen';
import { LoginScreen } from '@/screens/entry/LoginScreen';
import { SignupScreen } from '@/screens/entry/SignupScreen';
import { useAppSelector } from '@/store/hooks';

import { screenLayout } from '@/components/routes/screenLayout';

import { stackOptions } from './stackOptions';

const Stack = createStackNavigator();

export function LoginStackNavigator() {
  const isFirstRun = !useAppSelector(state => state.app.isFirstLoadCompleted);
  return (
    <Stack.Navigator screenLayout={screenLayout} screenOptions={stackOptions}>
      {isFirstRun && <Stack.Screen name={screens.getStarted} component={GetStartedScreen} />}
      <Stack.Screen name={screens.auth.login} component={LoginScreen} />
      <Stack.Screen name={screens.auth.signup} component={SignupScreen} />
    </Stack.Navigator>
  );
}
