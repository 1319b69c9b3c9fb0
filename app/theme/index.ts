export { colors, type ColorName } from './colors';
export { fonts } from './fonts';
export { globalStyles } from './globalStyles';
export { KeyboardType } from './keyboardType';
export { shadows, type ShadowLevel } from './shadows';
export { heightRatio, hitSlop, spacing, textRatio, widthRatio } from './sizing';
