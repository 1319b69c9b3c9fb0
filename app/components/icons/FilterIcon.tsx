import { StyleSheet, View } from 'react-native';

import { colors } from '@/theme';

import { IconWidget } from './IconWidget';

/** The dot says that the list is filtered, which may be why it is empty. */
export const FilterIcon = ({ isInForce, size }: { isInForce: boolean; size?: number }) => (
  <View>
    <IconWidget name="filter" size={size} />
    {isInForce && <View testID="filtersInForce" style={styles.dot} />}
  </View>
);

const side = 10;

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: -side / 3,
    right: -side / 3,
    width: side,
    height: side,
    borderWidth: 1,
    borderColor: colors.white,
    borderRadius: side / 2,
    backgroundColor: colors.errorRed,
  },
});
