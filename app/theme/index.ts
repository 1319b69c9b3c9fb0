export { colors } from './colors';
export { fonts } from './fonts';
export { globalStyles } from './globalStyles';
export { KeyboardType } from './keyboardType';
export { gap, radius } from './measures';
export { shadows } from './shadows';
export { inTypeface } from './typeface';
export {
  controlHeight,
  heightRatio,
  hitSlop,
  plateSize,
  slopOf,
  spacing,
  textRatio,
  thumb,
  widthRatio,
  type TextSize,
} from './sizing';
