import { StyleSheet, View } from 'react-native';

import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { SearchableSelectWidget } from '@/components/inputs/SearchableSelectWidget';
import { useChoices } from '@/hooks/useChoices';
import { useDriverChoices } from '@/hooks/recordChoices';
import type { Id } from '@/records/common';
import type { DriverOption, SignatoryOption } from '@/records/signatory';
import { signatoryService } from '@/services/signatoryService';
import { colors, widthRatio } from '@/theme';
import { containsText } from '@/utils/containsText';

const kinds = ['Signatory', 'Driver'] as const;

export type PersonKind = (typeof kinds)[number];

export type Person = Pick<DriverOption | SignatoryOption, 'id' | 'full_name'>;

const nameOf = ({ full_name }: Person) => full_name;

type Props = {
  customerId: Id;
  kind: PersonKind;
  person: Person | undefined;
  onKind: (kind: PersonKind) => void;
  onPerson: (person: Person) => void;
};

/** Chooses the customer's driver or signatory for whom a ticket is opened. */
export function PersonChoice({ customerId, kind, person, onKind, onPerson }: Props) {
  const choices = {
    Driver: useDriverChoices(customerId),
    Signatory: useChoices(
      customerId,
      async () => (await signatoryService.getSignatoryDropdown(customerId)).data ?? null,
    ),
  };
  return (
    <>
      <View style={styles.kinds}>
        {kinds.map(name => (
          <ButtonWidget
            key={name}
            isChosen={name === kind}
            bg={colors.white}
            color={colors.primary}
            borderColor={colors.primary}
            borderWidth={name === kind ? 2 : 0}
            fontSize="button"
            borderRadius={2}
            style={styles.kind}
            onPress={() => onKind(name)}
          >
            {name}
          </ButtonWidget>
        ))}
      </View>
      <SearchableSelectWidget<Person>
        key={kind}
        {...choices[kind]}
        label={kind}
        placeHolder={`Select ${kind}`}
        selected={person?.full_name}
        isSearch
        labelText={nameOf}
        filterBy={(typed, option) => containsText(nameOf(option), typed)}
        onSelect={onPerson}
      />
    </>
  );
}

const styles = StyleSheet.create({
  kinds: { flexDirection: 'row', gap: widthRatio(4), width: widthRatio(90) },
  kind: { flex: 1 },
});
