import type { ViewStyle } from 'react-native';

import { BackChevronIcon } from '@/components/icons';
import { goBack } from '@/navigation';
import { heightRatio, widthRatio } from '@/theme';

import { IconBox } from '@/components/icons/IconBox';

type Props = Pick<ViewStyle, 'borderWidth' | 'alignSelf'> & {
  /** By default it leaves the screen. */
  onPress?: () => void;
  /** In percent of the window. */
  marginLeft?: number;
  marginTop?: number;
};

export function BackBtn({
  onPress = goBack,
  borderWidth = 2.5,
  alignSelf = 'auto',
  marginLeft = 0,
  marginTop = 0,
}: Props) {
  const place = { marginLeft: widthRatio(marginLeft), marginTop: heightRatio(marginTop) };
  return (
    <IconBox
      accessibilityLabel="Back"
      onPress={() => onPress()}
      size={7}
      style={{ ...place, borderWidth, alignSelf }}
    >
      <BackChevronIcon width={4} height={4} />
    </IconBox>
  );
}
