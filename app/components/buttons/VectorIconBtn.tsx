import { StyleSheet, View, type ViewStyle } from 'react-native';

import { lightFamilies } from '@/components/icons/IconWidget';
import { ThemedText } from '@/components/text/ThemedText';
import { VectorIcon, type VectorIconProps } from '@/components/icons/VectorIcon';
import { colors, fonts, radius, slopOf, widthRatio } from '@/theme';
import { Touchable, type TouchableProps } from './Touchable';

const families = {
  ...lightFamilies,
  FontAwesome: () => require('@expo/vector-icons/FontAwesome').default,
  Ionicons: () => require('@expo/vector-icons/Ionicons').default,
  Octicons: () => require('@expo/vector-icons/Octicons').default,
  Feather: () => require('@expo/vector-icons/Feather').default,
  AntDesign: () => require('@expo/vector-icons/AntDesign').default,
  MaterialCommunityIcons: () => require('@expo/vector-icons/MaterialCommunityIcons').default,
};

/** The names of buttons by their icon, where the icon is called something else. */
const purposes: [RegExp, string][] = [
  [/^(cross|close|times|x)\b/, 'Close'],
  [/(arrow|chevron|angle)-(left|back)$/, 'Back'],
  [/trash|delete/, 'Delete'],
  [/pencil|edit/, 'Edit'],
];

const purposeOf = (name: string) =>
  purposes.find(([drawing]) => drawing.test(name))?.[1] ??
  name.charAt(0).toUpperCase() + name.slice(1).replace(/-/g, ' ');

type IconFamily = keyof typeof families;

export type VectorIconBtnProps = VectorIconProps &
  Pick<
    TouchableProps,
    'onPress' | 'isDisabled' | 'accessibilityLabel' | 'aria-expanded' | 'testID' | 'style' | 'hitSlop'
  > & {
    iconType?: IconFamily;
    bg?: string;
    /** Padding. */
    p?: number;
    /** Percent of the window's width. */
    marginLeft?: number;
    /** A number in a red badge over the corner; none for 0. */
    count?: number;
  };

/** The common icon button. */
export function VectorIconBtn({
  name = 'eye',
  iconType = 'FontAwesome5',
  size = 5,
  color,
  bg = colors.transparent,
  p = 4,
  marginLeft,
  count,
  accessibilityLabel = purposeOf(name),
  style,
  ...touchable
}: VectorIconBtnProps) {
  const box: ViewStyle = {
    backgroundColor: bg,
    padding: p,
    ...(marginLeft && { marginLeft: widthRatio(marginLeft) }),
  };
  return (
    <Touchable
      accessibilityLabel={count ? `${accessibilityLabel}, ${count}` : accessibilityLabel}
      hitSlop={slopOf(widthRatio(size) + 2 * p)}
      {...touchable}
      style={[styles.button, box, style]}
    >
      <View>
        <VectorIcon name={name} size={size} color={color} iconType={iconType} families={families} />
        {count ? (
          <View style={styles.badge}>
            <ThemedText color={colors.white} fontFamily={fonts.ltHeavy} fontSize={11}>
              {count}
            </ThemedText>
          </View>
        ) : null}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { zIndex: 1, borderRadius: radius.field },
  badge: {
    position: 'absolute',
    top: -4,
    // A long number grows to the right, away from the icon.
    left: '50%',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 18,
    height: 18,
    paddingHorizontal: 4,
    borderRadius: 9,
    backgroundColor: colors.red3,
  },
});
