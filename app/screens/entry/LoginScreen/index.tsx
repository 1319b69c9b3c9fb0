import { screens } from '@/navigation';

import { LoginForm } from '../LoginForm';

export const LoginScreen = () => (
  <LoginForm signupRoute={screens.auth.signup} offlineText="Somthing went wrong, please try again later" />
);
