export { G, Path, Svg, type GProps } from 'react-native-svg';
