import { StyleSheet, View } from 'react-native';

import { IconWidget } from '@/components/icons/IconWidget';
import { ThemedText } from '@/components/text/ThemedText';
import { useTurn } from '@/hooks/useTurn';
import { colors, fonts, spacing } from '@/theme';

import { CardModal } from './CardModal';

type Props = {
  visible: boolean;
  /** Called once the pop-up shows: it may have to wait until another one is closed. */
  onShown?: () => void;
  onClose: () => void;
  message: string;
};

/** Warns that the company's own tachograph card expires soon. */
export const CompanyCardExpiryModal = ({ visible, onShown, onClose, message }: Props) => (
  <CardModal
    isVisible={useTurn(visible, onShown)}
    onClose={onClose}
    title={
      <View style={styles.title}>
        <IconWidget name="info-circle" size={7} color={colors.errorRed} />
        <ThemedText
          accessibilityRole="header"
          color={colors.errorRed}
          fontFamily={fonts.ltHeavy}
          fontSize={20}
        >
          Expiry Warning
        </ThemedText>
      </View>
    }
    buttons={[{ children: 'Noted', onPress: onClose }]}
  >
    <ThemedText fontSize={16} color={colors.darkCharcol} textAlign="center" style={styles.message}>
      {message}
    </ThemedText>
  </CardModal>
);

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing(2) },
  message: { lineHeight: 24 },
});
