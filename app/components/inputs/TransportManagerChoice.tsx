import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { Touchable } from '@/components/buttons/Touchable';
import { TickCircleIcon } from '@/components/icons/answerIcons';
import { CardHeading } from '@/components/text/CardHeading';
import { ThemedText } from '@/components/text/ThemedText';
import { useSave, type UserPlace } from '@/hooks/useSave';
import { sameId, type Id } from '@/records/common';
import { refusalText } from '@/services/api';
import { infringementsService } from '@/services/infringementsService';
import { colors, gap, heightRatio, radius, shadows, widthRatio } from '@/theme';

type Props = {
  managers: { id: Id; name: string }[];
  /** "Submit" is disabled until a manager is chosen. */
  mustChoose?: boolean;
  onNamed: (user: UserPlace) => void;
  /** Called with the back end's reason if this manager can't be the one. */
  onRefused: (why: string, user: UserPlace) => void;
};

/** Names the transport manager of a company that has none yet. */
export function TransportManagerChoice({ managers, mustChoose = false, onNamed, onRefused }: Props) {
  const [chosen, setChosen] = useState<Id>();
  const { isSaving, save } = useSave();

  const submit = () =>
    save({
      send: async () => {
        const answer = await infringementsService.saveTransportSelection({ signatory_id: chosen });
        if (![200, 404].includes(Number(answer.status))) throw answer;
        return answer;
      },
      onSaved: (answer, user) =>
        Number(answer.status) === 200
          ? onNamed(user)
          : onRefused(refusalText(answer) || 'Please try again later', user),
    });

  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.list}>
        <CardHeading>Please select the transport manager</CardHeading>
        <View accessibilityRole="radiogroup" style={styles.rows}>
          {managers.map(({ id, name }) => (
            <Touchable
              key={id}
              accessibilityRole="radio"
              aria-checked={sameId(id, chosen)}
              onPress={() => setChosen(id)}
              style={styles.row}
            >
              <ThemedText fontSize="lead" style={styles.name}>
                {name}
              </ThemedText>
              {sameId(id, chosen) && <TickCircleIcon width={5} height={5} color={colors.primaryGreen} />}
            </Touchable>
          ))}
        </View>
      </ScrollView>
      <ButtonWidget
        w={90}
        fontSize="heading"
        progress="Please wait..."
        isDisabled={mustChoose && chosen === undefined}
        isLoading={isSaving}
        onPress={() => void submit()}
        style={styles.submit}
      >
        Submit
      </ButtonWidget>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center' },
  list: {
    gap: gap.blocks,
    width: widthRatio(100),
    paddingVertical: heightRatio(2),
    alignItems: 'center',
  },
  rows: { gap: gap.rows },
  row: {
    ...shadows[2],
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: widthRatio(90),
    minHeight: heightRatio(7),
    paddingHorizontal: widthRatio(4),
    borderWidth: 1,
    borderColor: colors.borderGrey,
    borderRadius: radius.card,
    backgroundColor: colors.white,
  },
  name: { flex: 1 },
  submit: { minHeight: 48, marginVertical: heightRatio(1.5) },
});
