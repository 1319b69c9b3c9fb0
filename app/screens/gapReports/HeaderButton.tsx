import FontAwesome5 from '@expo/vector-icons/FontAwesome5';

import { Touchable } from '@/components/buttons/Touchable';
import { colors, globalStyles } from '@/theme';

type Props = { name: string; icon: 'download' | 'calendar-alt'; isDisabled?: boolean; onPress: () => void };

/** A button at the end of a header. */
export const HeaderButton = ({ name, icon, isDisabled, onPress }: Props) => (
  <Touchable
    accessibilityLabel={name}
    isDisabled={isDisabled}
    onPress={onPress}
    style={globalStyles.iconButton}
  >
    <FontAwesome5 name={icon} size={22} color={isDisabled ? colors.darkGrey : colors.black} />
  </Touchable>
);
