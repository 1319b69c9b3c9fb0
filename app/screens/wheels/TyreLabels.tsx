import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { fonts, spacing } from '@/theme';

import { LabelledText } from './LabelledText';

const names = {
  thread_depth: 'D',
  age: 'A',
  pressure: 'P',
  width: 'W',
  height: 'H',
  diameter: 'Dia',
  load_rating: 'LR',
  speed_rating: 'SR',
  torque_reading: 'T',
  tyre_changed: 'TC',
  is_tyre_changed: 'TC',
} as const;

export type LabelField = keyof typeof names;
export type LabelledTyre = Partial<Record<LabelField, unknown>>;
export type WheelSide = 'left' | 'right';

/** "Yes" for true, nothing for false or an empty value. 0 is shown. */
const textOf = (value: unknown) => (value === true ? 'Yes' : value === false ? '' : String(value ?? ''));

/** The fields that aren't empty, each with its short name: "D: 8". */
export const labelsOf = (item: LabelledTyre, fields: readonly LabelField[]) =>
  fields.flatMap(field => {
    const text = textOf(item[field]);
    return text ? [{ name: `${names[field]}: `, text }] : [];
  });

/** The value that matters most on a plan. */
const isMain = (field: LabelField) => field === 'thread_depth' || field === 'torque_reading';

type Props = { item: LabelledTyre; fields: readonly LabelField[]; side: WheelSide; color?: string };

/** What was read of a tyre, in rows above it. The most important value stands next to the tyre. */
export const TyreLabels = ({ item, fields, side, color }: Props) => (
  <View style={styles.labels}>
    <View style={[styles.rows, side === 'right' && styles.right]}>
      {labelsOf(
        item,
        fields.filter(field => !isMain(field)),
      ).map(({ name, text }) => (
        <LabelledText key={name} label={name} value={text} fontSize="small" color={color} />
      ))}
    </View>
    {labelsOf(item, fields.filter(isMain)).map(({ name, text }) => (
      <ThemedText key={name} fontFamily={fonts.ltHeavy} fontSize="name" color={color} textAlign={side}>
        {name + text}
      </ThemedText>
    ))}
  </View>
);

const styles = StyleSheet.create({
  labels: { paddingBottom: spacing(1) },
  rows: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing(1.5) },
  right: { justifyContent: 'flex-end' },
});
