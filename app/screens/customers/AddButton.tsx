import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { IconWidget } from '@/components/icons/IconWidget';
import { colors } from '@/theme';

type Props = { text: string; onPress: () => void };

export const AddButton = ({ text, onPress }: Props) => (
  <ButtonWidget
    w={90}
    fontSize="lead"
    leftIcon={<IconWidget name="plus-circle" size={5} color={colors.white} />}
    onPress={onPress}
  >
    {text}
  </ButtonWidget>
);
