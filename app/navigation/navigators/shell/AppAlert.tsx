import { Modal, StyleSheet, View } from 'react-native';

import { ShadowCard } from '@/components/atoms/ShadowCard';
import { ThemedText } from '@/components/atoms/ThemedText';
import { ButtonWidget } from '@/components/molecules/ButtonWidget';
import { useAppDispatch } from '@/store/hooks';
import { hideAppAlert } from '@/store/slices/generalSlice';
import { colors, fonts, spacing, widthRatio } from '@/theme';

type Props = { isVisible: boolean; title: string; description: string };

/** The alert that any part of the app raises through `setAlertData`. */
export function AppAlert({ isVisible, title, description }: Props) {
  const dispatch = useAppDispatch();
  const close = () => dispatch(hideAppAlert());

  return (
    <Modal visible={isVisible} transparent animationType="fade" onRequestClose={close}>
      <View style={styles.veil}>
        <ShadowCard>
          <View style={styles.card}>
            <ThemedText fontFamily={fonts.ltbold} fontSize={25} textAlign="center">
              {title}
            </ThemedText>
            <ThemedText fontSize={16} textAlign="center">
              {description}
            </ThemedText>
            <ButtonWidget onPress={close}>OK</ButtonWidget>
          </View>
        </ShadowCard>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.blackOpacity2 },
  card: { width: widthRatio(75), gap: spacing(4) },
});
