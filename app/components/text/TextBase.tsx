import { colors, textRatio } from '@/theme';

import { AppText, type AppTextProps } from './AppText';

/** Grey secondary text. */
export function TextBase(props: AppTextProps) {
  return <AppText color={colors.transGrey} fontSize={textRatio(15)} {...props} />;
}
