import { StyleSheet, View } from 'react-native';

import { AutoGrowInputWidget } from '@/components/inputs/AutoGrowInputWidget';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, gap, radius, widthRatio } from '@/theme';

import { RadioGroup } from './RadioGroup';

export type StatusValues = { status?: string; reasonText?: string };

type Props = {
  title?: string;
  /** What the back end calls a record that isn't in use. */
  inactive: 'inactive' | 'disabled';
  /** The status as it was loaded. */
  stored?: string;
  values: StatusValues;
  onChange: (changes: StatusValues) => void;
};

/** A changed status needs a reason. Every form with a `StatusField` must have this rule. */
export const reasonRule = (stored: string | undefined) => ({
  // The form scrolls to this field: the reason stands within it.
  field: 'status' as const,
  isMet: ({ status, reasonText }: StatusValues) => status === stored || Boolean(reasonText?.trim()),
  message: 'Enter reason that why you are changing the status',
});

/** Asks whether a record is in use, and for the reason if that changes. */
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
    gap: gap.lines,
    width: widthRatio(90),
    padding: widthRatio(4),
    borderWidth: 1,
    borderColor: colors.outline,
    borderRadius: radius.field,
    backgroundColor: colors.white,
  },
});
