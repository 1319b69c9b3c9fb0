import { DrawerActions, useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { createIcon } from '@/components/icons/createIcon';
import { Touchable, type TouchableProps } from '@/components/buttons/Touchable';
import { thumb } from '@/theme';

const MenuIcon = createIcon({
  viewBox: '0 0 24 20',
  paths: ['M2 3h20M4.5 10h15M7 17h10'],
  outline: { width: 3, cap: 'round' },
  tint: 'color',
});

type Props = Pick<TouchableProps, 'style'> & { color: string };

/** Opens the side menu. */
export function MenuButton({ color, style }: Props) {
  const navigation = useNavigation();
  return (
    <Touchable
      accessibilityLabel="Menu"
      onPress={() => navigation.dispatch(DrawerActions.openDrawer())}
      style={[styles.button, style]}
    >
      <MenuIcon width={6.5} height={6.5} color={color} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', minWidth: thumb, minHeight: thumb },
});
