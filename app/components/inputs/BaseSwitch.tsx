import { Toggle } from './Toggle';
import { colors } from '@/theme';

type Props = {
  isSelected?: boolean | null;
  setIsSelected: (isSelected: boolean) => void;
  accessibilityLabel?: string;
};

/** The switch of forms. The caller keeps the state. */
export function BaseSwitch({ isSelected, setIsSelected, accessibilityLabel }: Props) {
  return (
    <Toggle
      isOn={Boolean(isSelected)}
      onChange={setIsSelected}
      size={48}
      onColor={colors.solidBlue}
      offColor={colors.colorsShaded}
      knobBorderColor={colors.colorsShaded}
      accessibilityLabel={accessibilityLabel}
    />
  );
}
