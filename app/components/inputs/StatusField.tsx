import { StyleSheet, View } from 'react-native';

import { AutoGrowInputWidget } from '@/components/inputs/AutoGrowInputWidget';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, spacing, widthRatio } from '@/theme';

import { RadioGroup } from './RadioGroup';

export type StatusValues = { status?: string; reasonText?: string };

type Props = {
  title?: string;
  /** What the back end calls a record that is out of use. */
  inactive: 'inactive' | 'disabled';
  /** The status on record. */
  stored?: string;
  values: StatusValues;
  onChange: (changes: StatusValues) => void;
};

/** Another status wants a reason. It belongs to the rules of the form that has a `StatusField`. */
export const reasonRule = (stored: string | undefined) => ({
  // The reason stands with it.
  field: 'status' as const,
  isMet: ({ status, reasonText }: StatusValues) => status === stored || Boolean(reasonText?.trim()),
  message: 'Enter reason that why you are changing the status',
});

/** Whether a record is in use, and why that changes. */
export const StatusField = ({ title = 'Status', inactive, stored, values, onChange }: Props) => (
  <View style={styles.card}>
    <ThemedText accessibilityRole="header" fontFamily={fonts.ltHeavy}>
      {title}
    </ThemedText>
    <RadioGroup
      options={[
        { label: 'Active', value: 'active' },
        { label: 'InActive', value: inactive },
      ]}
      value={values.status}
      onSelect={({ value }) => onChange({ status: value })}
    />
    {values.status !== stored && (
      <AutoGrowInputWidget
        label="Reason"
        width={82}
        value={values.reasonText}
        onChangeText={reasonText => onChange({ reasonText })}
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  card: {
    gap: spacing(1),
    width: widthRatio(90),
    padding: widthRatio(4),
    borderWidth: 1,
    borderColor: colors.outline,
    borderRadius: widthRatio(2),
    backgroundColor: colors.white,
  },
});
