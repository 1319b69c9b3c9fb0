import { VectorIcon, type VectorIconProps } from '@/components/icons/VectorIcon';

import { usePalette, type ColorName } from './palette';

const families = {
  Ionicons: () => require('@expo/vector-icons/Ionicons').default,
  FontAwesome5: () => require('@expo/vector-icons/FontAwesome5').default,
};

type Props = Omit<VectorIconProps, 'color'> & {
  color?: ColorName;
  /** Any colour, for an icon on a background of its own, such as a button. */
  tint?: string;
};

/** An icon that can't be pressed. "heart" is filled, "heart-outline" isn't. */
export function SocialIcon({ color = 'icon', tint, ...icon }: Props) {
  const palette = usePalette();
  return <VectorIcon {...icon} color={tint ?? palette[color]} iconType="Ionicons" families={families} />;
}
