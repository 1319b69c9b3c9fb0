import { ButtonWidget, type ButtonWidgetProps } from '@/components/buttons/ButtonWidget';
import {
  boxStyles,
  pickSteps,
  pickStyles,
  spacings,
  type StyleValues,
} from '@/components/layout/styleProperties';
import { colors } from '@/theme';

type Props = Omit<ButtonWidgetProps, 'progress' | 'w'> &
  Omit<StyleValues<typeof spacings & typeof boxStyles>, 'h' | 'bg'> & { size?: keyof typeof sides };

/** Padding at both sides, in steps of 4. */
const sides = { xs: 2, sm: 3, md: 4 };

/** A small button that takes its style as properties, with margins in steps of 4. */
export function AppButton({ size = 'sm', h = 6, bg = colors.primary, style, ...props }: Props) {
  const [space, unspaced] = pickSteps({ px: sides[size], ...props });
  const [look, button] = pickStyles(unspaced, boxStyles);
  return (
    <ButtonWidget
      progress="Please wait..."
      {...button}
      h={Math.min(h, 7)}
      bg={bg}
      style={[space, look, style]}
    />
  );
}
