import { BaseImage } from './BaseImage';
import { ShadowCard } from '@/components/layout/ShadowCard';

type Props = {
  uri: string;
  /** Percent of the window's width. */
  width?: number;
};

/** A large preview of a photo. */
export const ImageViewCard = ({ uri, width = 80 }: Props) => (
  <ShadowCard width={width} paddingVertical={2}>
    <BaseImage source={{ uri }} isFull height={30} />
  </ShadowCard>
);
