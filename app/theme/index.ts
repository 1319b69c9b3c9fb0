export { colors } from './colors';
export { fonts } from './fonts';
export { globalStyles } from './globalStyles';
export { KeyboardType } from './keyboardType';
export { shadows } from './shadows';
export { inTypeface } from './typeface';
export { heightRatio, hitSlop, spacing, textRatio, widthRatio } from './sizing';
