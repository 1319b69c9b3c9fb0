import { StyleSheet, View } from 'react-native';

import { RedCrossBtn } from '@/components/buttons/RedCrossBtn';
import { Touchable } from '@/components/buttons/Touchable';
import { ModalFrame } from '@/components/dialogs/ModalFrame';
import { IconWidget } from '@/components/icons/IconWidget';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, spacing, widthRatio } from '@/theme';

type Props = {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
} & Record<'onVideoSelect' | 'onImageSelect' | 'onDocumentSelect', () => void>;

/** Offers what can be attached to a message. The caller closes it. */
export function ImageVideoSelectModal({ isVisible, setIsVisible, ...on }: Props) {
  const choices = [
    { text: 'Video', icon: 'video', onPress: on.onVideoSelect },
    { text: 'Image', icon: 'image', onPress: on.onImageSelect },
    { text: 'Document', icon: 'file-alt', onPress: on.onDocumentSelect },
  ];
  return (
    <ModalFrame isVisible={isVisible} setIsVisible={setIsVisible} veil={colors.blackOpacity} label="Attach">
      <View style={styles.card}>
        <View style={styles.close}>
          <RedCrossBtn onPress={() => setIsVisible(false)} />
        </View>
        {choices.map(({ text, icon, onPress }) => (
          <Touchable key={text} onPress={onPress} style={styles.choice}>
            <View style={styles.icon}>
              <IconWidget name={icon} color={colors.primary} />
            </View>
            <ThemedText fontSize={17}>{text}</ThemedText>
          </Touchable>
        ))}
      </View>
    </ModalFrame>
  );
}

const styles = StyleSheet.create({
  card: {
    width: widthRatio(70),
    padding: widthRatio(4),
    borderRadius: widthRatio(4),
    backgroundColor: colors.white,
  },
  // Without this space, the first choice would take presses that are meant for the cross.
  close: { alignSelf: 'flex-end', marginBottom: spacing(2) },
  choice: { flexDirection: 'row', alignItems: 'center', gap: spacing(3), minHeight: 52 },
  icon: { alignItems: 'center', width: widthRatio(8) },
});
