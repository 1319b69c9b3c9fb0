import { useRef } from 'react';
import { View } from 'react-native';

import { ShadowCard } from '@/components/layout/ShadowCard';
import { useReveal } from '@/components/layout/ScrollingPage';

import { BaseImage } from './BaseImage';

type Props = {
  uri: string;
  /** Percent of the window's width. */
  width?: number;
  /** The photo was just taken: if it comes in below the edge of a small phone, the page scrolls to it. */
  isNew?: boolean;
};

/** A large preview of a photo. */
export function ImageViewCard({ uri, width = 80, isNew = false }: Props) {
  const reveal = useReveal();
  const card = useRef<View>(null);
  return (
    <View key={uri} ref={card} collapsable={false} onLayout={() => isNew && reveal(card.current)}>
      <ShadowCard width={width} paddingVertical={2}>
        <BaseImage source={{ uri }} isFull height={30} />
      </ShadowCard>
    </View>
  );
}
