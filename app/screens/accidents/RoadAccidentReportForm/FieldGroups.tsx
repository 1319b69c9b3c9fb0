import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { IconWidget } from '@/components/icons/IconWidget';
import { InputWidget } from '@/components/inputs/InputWidget';
import { PressCover } from '@/platform/PressCover';
import { colors, gap, spacing } from '@/theme';

import { useAnswers, type Answers } from '../AccidentForm/answers';
import { fieldWidth } from '../AccidentForm/FormField';

type GroupFields = readonly (readonly [key: string, label: string])[];

type GroupProps = { prefix: string; index: number; fields: GroupFields; isNew: boolean };

const startOf = (prefix: string, index: number) => `${prefix}[${index}]`;

function countGroups(answers: Answers, prefix: string): number {
  let count = 1;
  for (const key of Object.keys(answers))
    if (key.startsWith(`${prefix}[`)) count = Math.max(count, parseInt(key.slice(prefix.length + 1)) + 1);
  return count;
}

/** The fields for one person or vehicle among several. */
const Group = memo(function Group({ prefix, index, fields, isNew }: GroupProps) {
  const { opening, setFieldValue } = useAnswers();
  const nameOf = (key: string) => `${startOf(prefix, index)}[${key}]`;
  return (
    <View style={[styles.group, index > 0 && styles.further]}>
      {fields.map(([key, label]) => (
        <InputWidget
          key={key}
          label={label}
          width={fieldWidth}
          defaultValue={isNew ? undefined : opening[nameOf(key)]}
          onChangeText={text => setFieldValue(nameOf(key), text)}
        />
      ))}
    </View>
  );
});

/** Groups of fields, at least one, with buttons to add and remove one. Removing a group also removes its answers. */
const groupsOf = (prefix: string, fields: GroupFields, who: string) =>
  function FieldGroups() {
    const { opening, dropFields } = useAnswers();
    const [count, setCount] = useState(() => countGroups(opening, prefix));
    /** How many groups are there since the opening: one that was removed comes back empty. */
    const [oldCount, setOldCount] = useState(count);

    function removeLast() {
      dropFields(startOf(prefix, count - 1));
      setCount(count - 1);
      setOldCount(Math.min(oldCount, count - 1));
    }
    return (
      <>
        {Array.from({ length: count }, (_, index) => (
          <Group key={index} prefix={prefix} index={index} fields={fields} isNew={index >= oldCount} />
        ))}
        <View style={styles.buttons}>
          <ButtonWidget
            accessibilityLabel={`Add ${who}`}
            onPress={() => setCount(count + 1)}
            borderRadius={2}
            style={styles.button}
          >
            <IconWidget name="plus" color={colors.white} />
          </ButtonWidget>
          {count > 1 && (
            <ButtonWidget
              accessibilityLabel={`Remove ${who}`}
              bg={colors.errorOrange}
              onPress={removeLast}
              borderRadius={2}
              style={styles.button}
            >
              <IconWidget name="minus" color={colors.white} />
            </ButtonWidget>
          )}
          {/* The second press of a glove on the minus would remove another person with everything that was written. */}
          <PressCover key={count} />
        </View>
      </>
    );
  };

const passengerFields = (injuries: string): GroupFields => [
  ['name', 'Passenger Name & Address'],
  ['sat', 'Where were they sat?'],
  ['seat_belt', 'Were they wearing a seat belt?'],
  ['injuries', injuries],
  ['hospital', 'Hospital Attended?'],
];

export const PassengerGroups = groupsOf(
  'passenger_details',
  passengerFields('Please details any injuries surffered'),
  'passenger',
);
export const ThirdPartyGroups = groupsOf(
  'third_party_details',
  [
    ['vehicle_number', 'Make & registration number of car or details of property'],
    ['name_of_owner', 'Name, address & contact details of owner'],
    ['name_of_driver', 'Name, address & contact details of driver'],
    ['name_of_insurer', 'Name, address & contact details of insurer'],
  ],
  'third party',
);
export const ThirdPartyPassengerGroups = groupsOf(
  'third_party_passenger_details',
  passengerFields('Please details any injuries suffered?'),
  'third party passenger',
);

const styles = StyleSheet.create({
  group: { gap: spacing(4) },
  further: { paddingTop: spacing(4), borderTopWidth: 1, borderTopColor: colors.borderGrey },
  buttons: { flexDirection: 'row', gap: gap.parts },
  button: { flex: 1 },
});
