import FontAwesome5 from '@expo/vector-icons/FontAwesome5';
import { StyleSheet } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { colors, thumb } from '@/theme';

type Props = { name: string; icon: 'download' | 'calendar-alt'; isDisabled?: boolean; onPress: () => void };

/** A button at the end of a header. */
export const HeaderButton = ({ name, icon, isDisabled, onPress }: Props) => (
  <Touchable accessibilityLabel={name} isDisabled={isDisabled} onPress={onPress} style={styles.button}>
    <FontAwesome5 name={icon} size={22} color={isDisabled ? colors.darkGrey : colors.black} />
  </Touchable>
);

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', width: thumb, height: thumb },
});
