import { ButtonWidget, type ButtonWidgetProps } from '@/components/buttons/ButtonWidget';
import { colors, fonts } from '@/theme';

import { usePalette } from './palette';
import { SocialIcon } from './SocialIcon';

export type SocialButtonLook = 'filled' | 'green' | 'outlined' | 'danger';

type Props = Omit<ButtonWidgetProps, 'bg' | 'color' | 'borderWidth' | 'borderColor'> & {
  /** "outlined": for the less important of two buttons, and for something that is done, such as "Following". */
  look?: SocialButtonLook;
  /** An icon before the text, from `SocialIcon`. */
  icon?: string;
};

/** A button of the network's screens. */
export function SocialButton({ look = 'filled', icon, ...button }: Props) {
  const { text, outline } = usePalette();
  const looks = {
    filled: { bg: colors.primary, color: colors.white },
    green: { bg: colors.lightGreen, color: colors.white },
    danger: { bg: colors.red3, color: colors.white },
    outlined: { bg: colors.transparent, color: text, borderWidth: 1, borderColor: outline },
  };
  return (
    <ButtonWidget
      fontFamily={fonts.ltHeavy}
      fontSize="button"
      borderRadius={2.5}
      leftIcon={icon && !button.isLoading && <SocialIcon name={icon} size={4.5} tint={looks[look].color} />}
      {...button}
      {...looks[look]}
    />
  );
}
