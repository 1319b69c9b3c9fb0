import { StyleSheet, View } from 'react-native';

import { LoadFailure } from '@/components/lists/LoadFailure';
import type { useLookUp } from '@/hooks/useLookUp';
import { spacing } from '@/theme';

import { InputWidget } from './InputWidget';

type Props = {
  value: string;
  onChangeText: (text: string) => void;
  /** What the government knows of the registration. Without it a vehicle would be saved without its due dates. */
  lookUp: Pick<ReturnType<typeof useLookUp>, 'isRunning' | 'hasFailed' | 'retry'>;
};

/** What a form's button waits for before anything is saved. */
export const lookingUp = 'Looking up registration...';

/** The registration of a new vehicle or trailer, which fills in the rest of its form. */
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

const styles = StyleSheet.create({ field: { gap: spacing(1) } });
