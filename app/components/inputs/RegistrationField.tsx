import { StyleSheet, View } from 'react-native';

import { LoadFailure } from '@/components/lists/LoadFailure';
import type { useLookUp } from '@/hooks/useLookUp';
import { gap } from '@/theme';

import { InputWidget } from './InputWidget';

type Props = {
  value: string;
  onChangeText: (text: string) => void;
  /** The look-up at the government: a vehicle that is saved without it has no due dates. */
  lookUp: Pick<ReturnType<typeof useLookUp>, 'isRunning' | 'hasFailed' | 'retry'>;
};

/** The label of the form's button until the look-up is through. */
export const lookingUp = 'Looking up registration...';

/** The registration of a new vehicle or trailer. Its look-up fills in the rest of the form. */
export const RegistrationField = ({ lookUp, ...field }: Props) => (
  <View style={styles.field}>
    <InputWidget
      label="Registration Number"
      autoCapitalize="characters"
      autoCorrect={false}
      isLoading={lookUp.isRunning}
      {...field}
    />
    {lookUp.hasFailed && (
      <LoadFailure isLine title="This registration could not be looked up" onRefresh={lookUp.retry} />
    )}
  </View>
);

const styles = StyleSheet.create({ field: { gap: gap.lines } });
