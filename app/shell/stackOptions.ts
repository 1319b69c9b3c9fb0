import { CardStyleInterpolators } from '@react-navigation/stack';

/**
 * How every stack shows its screens. Android's own transition fades them, which can end the app where a screen holds a web
 * page.
 */
export const stackOptions = {
  headerShown: false,
  gestureEnabled: false,
  cardStyleInterpolator: CardStyleInterpolators.forHorizontalIOS,
  cardStyle: { flex: 1 },
};
