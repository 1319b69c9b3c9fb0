import { ScrollView, StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { colors, thumb, widthRatio } from '@/theme';

import { usePalette } from './palette';
import { SocialText } from './SocialText';

type Props<Value> = {
  chips: readonly (readonly [label: string, value: Value])[];
  chosen: Value;
  onChoose: (value: Value) => void;
};

/** Chooses one of a few kinds of rows. Scrolls sideways on a narrow phone. */
export function Chips<Value>({ chips, chosen, onChoose }: Props<Value>) {
  const { box } = usePalette();
  return (
    <View style={styles.bar}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.chips}>
        {chips.map(([label, value]) => {
          const isChosen = value === chosen;
          return (
            <Touchable
              key={label}
              isChosen={isChosen}
              onPress={() => onChoose(value)}
              style={[styles.chip, { backgroundColor: isChosen ? colors.primary : box }]}
            >
              <SocialText fontSize="body" color={isChosen ? 'onColor' : 'text'}>
                {label}
              </SocialText>
            </Touchable>
          );
        })}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { borderBottomWidth: 1, borderBottomColor: colors.primary },
  chips: { gap: widthRatio(2), paddingVertical: 8, paddingHorizontal: widthRatio(4) },
  chip: {
    justifyContent: 'center',
    alignItems: 'center',
    minWidth: thumb,
    minHeight: thumb,
    paddingHorizontal: 14,
    borderRadius: thumb / 2,
  },
});
