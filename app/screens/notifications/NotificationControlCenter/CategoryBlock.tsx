import { StyleSheet, View } from 'react-native';

import { CardHeading } from '@/components/text/CardHeading';
import { ThemedText } from '@/components/text/ThemedText';
import { DotCheckbox } from '@/components/inputs/DotCheckbox';
import type { Id } from '@/records/common';
import { colors, heightRatio, radius, widthRatio } from '@/theme';

import { isWhollyOn, type ChosenCategory } from './choices';

type Props = {
  category: ChosenCategory;
  /** Without `kind`, it is about the whole category. */
  onSwitch: (isOn: boolean, kind?: Id) => void;
};

export function CategoryBlock({ category, onSwitch }: Props) {
  const { name, categories } = category;
  return (
    <View style={styles.block}>
      {name ? (
        <View style={styles.heading}>
          <CardHeading color={colors.black} style={styles.text}>
            {name}
          </CardHeading>
          <DotCheckbox
            accessibilityLabel={`All of ${name}`}
            value={isWhollyOn(category)}
            onChange={isOn => onSwitch(isOn)}
          />
        </View>
      ) : null}
      <View style={styles.grid}>
        {categories?.map(kind => (
          <View key={kind.id} style={styles.card}>
            <ThemedText fontSize="small" style={styles.text}>
              {kind.name}
            </ThemedText>
            <DotCheckbox
              accessibilityLabel={kind.name}
              value={kind.checked === 'checked'}
              onChange={isOn => onSwitch(isOn, kind.id)}
            />
          </View>
        ))}
      </View>
    </View>
  );
}

const gap = widthRatio(3);

const styles = StyleSheet.create({
  block: { gap: heightRatio(1.5), paddingHorizontal: widthRatio(4), paddingTop: heightRatio(2.5) },
  heading: { flexDirection: 'row', alignItems: 'center', gap },
  text: { flex: 1 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: widthRatio(2),
    width: '48%',
    minHeight: 60,
    padding: widthRatio(3),
    borderWidth: 1,
    borderColor: colors.lightGrey,
    borderRadius: radius.field,
    backgroundColor: colors.gray,
  },
});
