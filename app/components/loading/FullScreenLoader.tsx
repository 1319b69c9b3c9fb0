import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { BaseText } from '@/components/text/BaseText';
import { colors, heightRatio, textRatio, widthRatio } from '@/theme';

import { ModalFrame } from '@/components/dialogs/ModalFrame';

type Props = {
  visible?: boolean;
  /** Called with false by the back action. */
  onClose?: (isVisible: boolean) => void;
};

/** A white sheet over everything while something long runs. */
export const FullScreenLoader = ({ visible = true, onClose }: Props) => (
  <ModalFrame isVisible={visible} setIsVisible={onClose} animation="slide" veil={colors.white}>
    <View style={styles.box}>
      <BaseText>Please wait...</BaseText>
      <ActivityIndicator size={textRatio(50)} color={colors.primary} />
    </View>
  </ModalFrame>
);

const styles = StyleSheet.create({
  box: {
    width: widthRatio(90),
    gap: heightRatio(2),
    paddingVertical: heightRatio(3),
    borderWidth: 1,
    borderColor: colors.grey,
    borderRadius: widthRatio(2),
  },
});
