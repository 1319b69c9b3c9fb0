import Entypo from '@expo/vector-icons/Entypo';
import type { ComponentProps } from 'react';

import { colors, widthRatio } from '@/theme';
import { CheckBox } from './CheckBox';

type Props = Pick<ComponentProps<typeof CheckBox>, 'isChecked' | 'onChange' | 'isDisabled' | 'text'>;

const size = 24;

/** A round tick box with its text. */
export const RoundTickBox = (props: Props) => (
  <CheckBox
    {...props}
    size={size}
    box={{
      borderWidth: 2,
      borderRadius: size / 2,
      borderColor: colors.primary,
      backgroundColor: props.isChecked ? colors.primary : colors.white,
    }}
    mark={<Entypo name="check" size={14} color={colors.white} />}
    gap={widthRatio(3)}
    textStyle={{ fontSize: 15, color: props.isDisabled ? colors.textGrey : colors.darkCharcol }}
  />
);
