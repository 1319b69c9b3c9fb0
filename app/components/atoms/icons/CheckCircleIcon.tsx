import Svg, { Circle, Path } from 'react-native-svg';

import { widthRatio } from '@/theme';

type Props = { fill: string; width: number; height: number };

/** A tick in a circle, drawn in lines. */
export const CheckCircleIcon = ({ fill, width, height }: Props) => (
  <Svg width={widthRatio(width)} height={widthRatio(height)} viewBox="0 0 15 15" fill="none">
    <Circle cx={7.5} cy={7.5} r={7} stroke={fill} />
    <Path d="M4 7.5 7 10l4-5" stroke={fill} />
  </Svg>
);
