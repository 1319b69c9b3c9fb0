import { useState } from 'react';
import { View } from 'react-native';

import { CheckBox } from '@/components/inputs/CheckBox';
import { colors, heightRatio, radius, widthRatio } from '@/theme';

type Props = {
  /** Whether it begins ticked, which is the default. */
  isChecked?: boolean;
  onChange: (isChecked: boolean) => void;
  text?: string;
  /** Colour of the text. */
  color?: string;
  /** Percent of the window's height. */
  marginTop?: number;
};

const size = widthRatio(5);

/** A check box that keeps its own state: give it a new `key` to start it afresh. */
export function CustomCheckBox({
  isChecked: isCheckedAtFirst = true,
  onChange,
  color = colors.white,
  marginTop = 0,
  ...checkBox
}: Props) {
  const [isChecked, setIsChecked] = useState(isCheckedAtFirst);

  return (
    <CheckBox
      {...checkBox}
      isChecked={isChecked}
      onChange={next => {
        setIsChecked(next);
        onChange(next);
      }}
      size={size}
      box={{ borderRadius: radius.field, borderColor: isChecked ? colors.primary : colors.outline }}
      mark={<View style={{ width: size * 0.6, height: size * 0.6, backgroundColor: colors.primary }} />}
      gap={widthRatio(1)}
      textStyle={{ color }}
      style={{ marginTop: heightRatio(marginTop) }}
    />
  );
}
