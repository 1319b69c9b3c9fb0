import { Modal, StyleSheet, View } from 'react-native';

import { animation } from '@/assets/lottie';
import { ThemedText } from '@/components/atoms/ThemedText';
import { ButtonWidget } from '@/components/molecules/ButtonWidget';
import { LottieAnimation } from '@/components/organisms/LottieAnimation';
import { goToUrl } from '@/platform/links';
import { colors, fonts, spacing, widthRatio } from '@/theme';

type Props = { isVisible: boolean; storeLink: string };

/** Can't be closed: the back ends no longer understand this version. */
export function UpdateAppModal({ isVisible, storeLink }: Props) {
  return (
    <Modal visible={isVisible} transparent animationType="fade">
      <View style={styles.veil}>
        <View style={styles.card}>
          <LottieAnimation source={animation.truck} style={styles.truck} />
          <ThemedText fontFamily={fonts.ltHeavy} fontSize={18} textAlign="center">
            A new version is available
          </ThemedText>
          <ThemedText color={colors.textGrey} textAlign="center">
            Performance and stability improvements
          </ThemedText>
          <ButtonWidget bg={colors.lightGreen} w={50} onPress={() => storeLink && goToUrl(storeLink)}>
            UPDATE
          </ButtonWidget>
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.blackOpacity },
  card: {
    width: widthRatio(80),
    alignItems: 'center',
    gap: spacing(3),
    padding: spacing(6),
    borderRadius: widthRatio(4),
    backgroundColor: colors.white,
  },
  truck: { width: widthRatio(40), height: widthRatio(40) },
});
