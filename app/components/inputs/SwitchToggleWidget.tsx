import { colors } from '@/theme';

import { Toggle, type ToggleProps } from './Toggle';

type Props = Pick<ToggleProps, 'label' | 'labelLook' | 'accessibilityLabel' | 'style'> & {
  value: boolean;
  onValueChange: (value: boolean) => void;
};

/** The green switch of settings. The caller keeps the state. */
export const SwitchToggleWidget = ({ value, onValueChange, ...toggle }: Props) => (
  <Toggle {...toggle} isOn={value} onChange={onValueChange} onColor={colors.lightGreen} />
);
