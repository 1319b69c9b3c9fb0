import { StyleSheet, View } from 'react-native';

import { ValueSelectDropdown } from '@/components/inputs/ValueSelectDropdown';
import { ThemedText } from '@/components/text/ThemedText';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';

/** Who a document is for. */
export enum TbtUserType {
  Driver = 1,
  Signatory,
  Both,
}

const driver = { value: TbtUserType.Driver, label: 'Driver' };
const signatory = { value: TbtUserType.Signatory, label: 'Signatory' };
const both = { value: TbtUserType.Both, label: 'Both' };

type Props = {
  value?: TbtUserType;
  onChange: (value: TbtUserType) => void;
  disabled?: boolean;
};

/** Filters by who a document is for. Only the transport manager can look at other managers' documents alone. */
export function DocTypeDropdown({ value, onChange, disabled }: Props) {
  const isTransportManager = useAppSelector(state => activeUser(state)?.signatory?.transport_manager);
  return (
    <View style={styles.labelled}>
      <ThemedText>User Type</ThemedText>
      <ValueSelectDropdown
        label="User Type"
        placeHolder="Select User Type"
        width={80}
        data={isTransportManager ? [driver, signatory, both] : [driver, both]}
        value={value}
        isDisabled={disabled}
        onSelect={chosen => onChange(chosen.value)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ labelled: { gap: 3 } });
