import type { ComponentProps } from 'react';

import { colors } from '@/theme';
import { hexToRgba } from '@/utils/colors';

import { ModalFrame } from './ModalFrame';

type Props = Omit<ComponentProps<typeof ModalFrame>, 'animation' | 'sheetColor' | 'veil'>;

/** A white sheet that slides up from the bottom. */
export const ModalSliderLayout = (props: Props) => (
  <ModalFrame {...props} animation="slide" sheetColor={colors.white} veil={hexToRgba(colors.black, 0.1)} />
);
