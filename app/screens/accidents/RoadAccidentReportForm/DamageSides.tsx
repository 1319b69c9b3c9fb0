import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { Toggle } from '@/components/inputs/Toggle';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, gap, widthRatio } from '@/theme';

import { useAnswers } from '../AccidentForm/answers';

/** The sides of the vehicle as they are drawn, with its front at the left. */
const rows = [
  [
    ['front_right_damage', 'Front right'],
    ['driver_side_damage', 'Driver side'],
    ['back_right_damage', 'Back right'],
  ],
  [['front_damage', 'Front'], undefined, ['back_damage', 'Back']],
  [
    ['front_left_damage', 'Front left'],
    ['passenger_side_damage', 'Passenger side'],
    ['back_left_damage', 'Back left'],
  ],
] as const;

/** Marks where the vehicle is damaged. Sides that were never pressed aren't sent. */
export const DamageSides = () => (
  <View style={styles.sides}>
    <ThemedText color={colors.textGrey}>Please select the vehicle damage sides</ThemedText>
    {rows.map((row, index) => (
      <View key={index} style={styles.row}>
        {row.map(side =>
          side ? (
            <DamageSide key={side[0]} name={side[0]} label={side[1]} />
          ) : (
            <Image
              key="vehicle"
              source={images.accident.vehicle}
              resizeMode="contain"
              style={styles.vehicle}
            />
          ),
        )}
      </View>
    ))}
  </View>
);

function DamageSide({ name, label }: { name: string; label: string }) {
  const { opening, setFieldValue } = useAnswers();
  const [isOn, setIsOn] = useState(opening[name] === 'yes');
  return (
    <View style={styles.side}>
      <Toggle
        accessibilityLabel={label}
        isOn={isOn}
        onColor={colors.errorRed}
        onChange={next => {
          setIsOn(next);
          setFieldValue(name, next ? 'yes' : 'no');
        }}
      />
      <ThemedText fontSize="tiny" textAlign="center">
        {label}
      </ThemedText>
    </View>
  );
}

const styles = StyleSheet.create({
  sides: { gap: gap.parts },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  side: { alignItems: 'center', width: widthRatio(22) },
  vehicle: { flex: 1, height: widthRatio(20) },
});
