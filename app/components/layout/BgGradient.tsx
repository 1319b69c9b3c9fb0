import { LinearGradient } from 'expo-linear-gradient';
import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

type Props = PropsWithChildren<Pick<ViewStyle, 'borderRadius' | 'width' | 'height'>> & {
  style?: StyleProp<ViewStyle>;
};

/** The assistant's dark background. Fills its parent unless it has a height. */
export function BgGradient({ borderRadius, width, height, style, children }: Props) {
  const size: ViewStyle = { borderRadius, width, height, flex: height === undefined ? 1 : undefined };
  return (
    <LinearGradient colors={['#153A41', '#040B17']} style={[size, style]}>
      {children}
    </LinearGradient>
  );
}
