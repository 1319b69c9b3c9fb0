import { lazy, Suspense } from 'react';
import { View } from 'react-native';

import { fetchCode } from '@/platform/fetchCode';

import type { LottieAnimationProps } from './LottieAnimation';

export type { LottieAnimationProps };

/** Half a megabyte: loaded when the first animation is shown. */
const Player = lazy(async () => {
  const { DotLottieReact, setWasmUrl } = await fetchCode(() => import('@lottiefiles/dotlottie-react'));
  // Left to itself, the player asks public servers for its other half, and draws nothing offline.
  setWasmUrl(require('@lottiefiles/dotlottie-web/dist/dotlottie-player.wasm'));
  return { default: DotLottieReact };
});

/** A vector animation that plays for as long as it is shown. */
export const LottieAnimation = ({ source, style }: LottieAnimationProps) => (
  <View style={style}>
    <Suspense>
      <Player data={source as Record<string, unknown>} autoplay loop />
    </Suspense>
  </View>
);
