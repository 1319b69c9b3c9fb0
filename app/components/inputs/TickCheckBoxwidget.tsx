import Entypo from '@expo/vector-icons/Entypo';

import { colors, heightRatio, widthRatio } from '@/theme';
import { CheckBox } from './CheckBox';

type Props = {
  isChecked: boolean;
  setIsChecked: (isChecked: boolean) => void;
  text?: string;
  isDisabled?: boolean;
  size?: number;
  textSize?: number;
  textColor?: string;
};

/** A tick box with its sentence. The caller keeps the state. */
export function TickCheckBoxwidget({
  isChecked,
  setIsChecked,
  size = 20,
  textSize = 14,
  textColor = colors.primary,
  ...checkBox
}: Props) {
  return (
    <CheckBox
      {...checkBox}
      isChecked={isChecked}
      onChange={setIsChecked}
      size={size}
      box={{
        borderRadius: 4,
        borderColor: colors.primary,
        backgroundColor: isChecked ? colors.primary : colors.lightGrey,
      }}
      mark={<Entypo name="check" size={size * 0.6} color={colors.white} />}
      gap={5}
      textStyle={{ fontSize: textSize, color: textColor }}
      style={{ width: widthRatio(70), marginTop: heightRatio(1) }}
    />
  );
}
