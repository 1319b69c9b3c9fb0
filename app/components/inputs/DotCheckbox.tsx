import { useFollowingState } from '@/hooks/useFollowingState';
import { Toggle, type ToggleProps } from './Toggle';

type Props = Pick<ToggleProps, 'onChange' | 'isDisabled' | 'size' | 'label' | 'accessibilityLabel'> & {
  value?: boolean | null;
};

/** A switch that changes at once when pressed, and whenever `value` changes. */
export function DotCheckbox({ value, onChange, ...toggle }: Props) {
  const [isOn, setIsOn] = useFollowingState(Boolean(value));

  return (
    <Toggle
      {...toggle}
      isOn={isOn}
      onChange={next => {
        setIsOn(next);
        onChange(next);
      }}
    />
  );
}
