import { StyleSheet } from 'react-native';

import { animation } from '@/assets/lottie';
import { ThemedText } from '@/components/text/ThemedText';
import { CardModal } from '@/components/dialogs/CardModal';
import { LottieAnimation } from '@/components/media/LottieAnimation';
import { goToUrl } from '@/platform/links';
import { colors, widthRatio } from '@/theme';

/** Can't be closed: the back ends no longer understand this version. */
export const UpdateAppModal = ({ storeLink }: { storeLink: string }) => (
  <CardModal
    isVisible
    width={80}
    icon={<LottieAnimation source={animation.truck} style={styles.truck} />}
    title="A new version is available"
    buttons={[
      { children: 'UPDATE', bg: colors.lightGreen, onPress: () => storeLink && void goToUrl(storeLink) },
    ]}
  >
    <ThemedText color={colors.textGrey} textAlign="center">
      Performance and stability improvements
    </ThemedText>
  </CardModal>
);

const styles = StyleSheet.create({
  truck: { alignSelf: 'center', width: widthRatio(40), height: widthRatio(40) },
});
