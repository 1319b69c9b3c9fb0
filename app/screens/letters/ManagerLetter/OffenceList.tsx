import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import type { DriverInfringement } from '@/records/infringements';
import { gap, widthRatio } from '@/theme';

import { DecisionBadge } from '../DecisionBadge';
import { dayOf, inOneLine } from '../texts';

/** The offences of a letter, and whether the driver has accepted each. */
export const OffenceList = ({ offences }: { offences: DriverInfringement[] }) => (
  <View style={styles.list}>
    {offences.map(({ infringement_date, infringement, accepted }, index) => (
      <View key={index} style={styles.offence}>
        <ThemedText>
          {`${index + 1} - (${dayOf(infringement_date, 'd/MM/yyyy')}) ${inOneLine(infringement)}`}
        </ThemedText>
        <DecisionBadge accepted={accepted} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { gap: gap.parts, width: widthRatio(92) },
  offence: { gap: gap.lines },
});
