import { G, Path, Svg } from 'react-native-svg';

export { G, Path, Svg };
export type { GProps } from 'react-native-svg';
