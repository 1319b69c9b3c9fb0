import { StyleSheet } from 'react-native';

import { colors } from './colors';
import { fonts } from './fonts';
import { heightRatio, thumb, widthRatio } from './sizing';

/** Style records that screens merge into their own. */
export const globalStyles = StyleSheet.create({
  flexHorizontal: { flexDirection: 'row', alignItems: 'center' },
  /** For what is pressed and holds an icon alone. */
  iconButton: { alignItems: 'center', justifyContent: 'center', width: thumb, height: thumb },
  spinnerTextStyle: { fontFamily: fonts.ltmedium, color: colors.white },
  hr: { width: '100%', borderWidth: 0.5, borderColor: colors.borderGrey },
  inputStyle: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    width: widthRatio(90),
    height: heightRatio(5),
    minHeight: thumb,
    paddingHorizontal: widthRatio(3),
    borderWidth: 1,
    borderColor: colors.outline,
    borderRadius: widthRatio(2),
  },
});
