import { format } from 'date-fns';
import { StyleSheet, View } from 'react-native';

import { CardModal } from '@/components/dialogs/CardModal';
import { ThemedText } from '@/components/text/ThemedText';
import { useTurn } from '@/hooks/useTurn';
import type { DriverCard } from '@/records/telematics';
import { daysRemaining, dueCards } from '@/services/cardExpiry';
import { colors, fonts, gap, radius, spacing } from '@/theme';

/** With so many days left, or fewer, the badge is red. */
const urgentDays = 7;

function remainingText(days: number): string {
  if (days === 0) return 'Expire Today';
  return `${days} ${days === 1 ? 'day' : 'days'} remaining`;
}

function ExpiringCard({ card }: { card: DriverCard }) {
  const days = daysRemaining(card);
  return (
    <View style={styles.card}>
      <View style={styles.holder}>
        <ThemedText color={colors.primary} fontFamily={fonts.ltHeavy} fontSize="lead" style={styles.name}>
          {card.full_name}
        </ThemedText>
        <View style={[styles.badge, days <= urgentDays && styles.urgent]}>
          <ThemedText color={colors.white} fontFamily={fonts.ltHeavy} fontSize="label">
            {remainingText(days)}
          </ThemedText>
        </View>
      </View>
      <ThemedText color={colors.textGrey} fontSize="body">
        Card Number: {card.cardNumber}
      </ThemedText>
      <ThemedText color={colors.textGrey} fontSize="body">
        Expiry Date: {format(card.cardExpiryDate * 1000, 'dd/MM/yyyy')}
      </ThemedText>
    </View>
  );
}

type Props = {
  visible: boolean;
  /** Called once the pop-up shows: it may have to wait until another one is closed. */
  onShown?: () => void;
  onClose: () => void;
  data: DriverCard[];
};

/** Lists the drivers' tachograph cards that expire soon. Draws nothing if there are none. */
export function TachoCardExpiryModal({ visible, onShown, onClose, data }: Props) {
  const due = dueCards(data);
  return (
    <CardModal
      isVisible={useTurn(visible && due.length > 0, onShown)}
      onClose={onClose}
      width={90}
      title="Tacho Card Expiry"
      buttons={[{ children: 'Noted!', onPress: onClose }]}
    >
      {due.map(card => (
        <ExpiringCard key={card.id} card={card} />
      ))}
    </CardModal>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: gap.lines,
    padding: spacing(3),
    marginTop: spacing(2),
    borderRadius: radius.card,
    backgroundColor: colors.gray,
  },
  holder: { flexDirection: 'row', alignItems: 'center', gap: gap.words },
  name: { flex: 1 },
  badge: {
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(1),
    borderRadius: 10,
    backgroundColor: colors.errorOrange,
  },
  urgent: { backgroundColor: colors.errorRed },
});
