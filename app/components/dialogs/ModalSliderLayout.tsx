import { colors } from '@/theme';
import { hexToRgba } from '@/utils/colors';

import { ModalFrame, type ModalFrameProps } from './ModalFrame';

/** A sheet that slides up from the bottom. */
export const ModalSliderLayout = (props: ModalFrameProps) => (
  <ModalFrame {...props} animation="slide" place="flex-end" veil={hexToRgba(colors.black, 0.1)} />
);
