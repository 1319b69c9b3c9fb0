import { lazy, Suspense } from 'react';
import { View } from 'react-native';

import { fetchCode } from '@/platform/fetchCode';

import type { LottieAnimationProps } from './LottieAnimation';

export type { LottieAnimationProps };

/** The player is half a megabyte: it is loaded with the first animation. */
const Player = lazy(async () => {
  const { DotLottieReact, setWasmUrl } = await fetchCode(() => import('@lottiefiles/dotlottie-react'));
  // Otherwise the player would fetch its other half from public servers, and draw nothing offline.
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
