import { Toggle, type ToggleProps } from './Toggle';

type Props = Pick<ToggleProps, 'label' | 'labelLook' | 'accessibilityLabel' | 'style'> & {
  isSelected?: boolean | null;
  setIsSelected: (isSelected: boolean) => void;
};

/** The switch of forms. The caller keeps the state. */
export const BaseSwitch = ({ isSelected, setIsSelected, ...toggle }: Props) => (
  <Toggle {...toggle} isOn={Boolean(isSelected)} onChange={setIsSelected} size={48} />
);
