import { StyleSheet, View } from 'react-native';

import { DotCheckbox } from '@/components/inputs/DotCheckbox';
import { ThemedText } from '@/components/text/ThemedText';
import { gap, widthRatio } from '@/theme';

type Props = { value: boolean; onChange: (isDriver: boolean) => void; isDisabled?: boolean };

/** Asks whether a signatory also drives. */
export const DriverSwitch = ({ value, onChange, isDisabled }: Props) => (
  <View style={styles.field}>
    <ThemedText>Is Driver?</ThemedText>
    <DotCheckbox accessibilityLabel="Is Driver?" value={value} onChange={onChange} isDisabled={isDisabled} />
  </View>
);

const styles = StyleSheet.create({
  field: { alignItems: 'flex-start', gap: gap.lines, width: widthRatio(90) },
});
