import { ButtonWidget, type ButtonWidgetProps } from '@/components/buttons/ButtonWidget';
import { colors } from '@/theme';

/** The button that adds a file or a row. */
export const AddButton = (props: ButtonWidgetProps) => (
  <ButtonWidget
    bg={colors.white}
    color={colors.primary}
    borderWidth={1}
    borderColor={colors.primary}
    borderRadius={2}
    fontSize="button"
    {...props}
  />
);
