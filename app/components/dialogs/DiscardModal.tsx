import { StyleSheet, View } from 'react-native';

import { WarningDiscIcon } from '@/components/icons/statusIcons';
import { ThemedText } from '@/components/text/ThemedText';
import { Zoom } from '@/components/media/Zoom';
import { MessageCard, quietButton } from '@/components/dialogs/MessageCard';
import { ModalFrame } from '@/components/dialogs/ModalFrame';
import { colors, spacing } from '@/theme';

type Props = {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  onDiscard: () => void;
};

/** Asks whether to throw away what was entered. */
export function DiscardModal({ isVisible, setIsVisible, onDiscard }: Props) {
  const close = () => setIsVisible(false);

  function whenDiscarded() {
    close();
    onDiscard();
  }

  return (
    <ModalFrame
      isVisible={isVisible}
      setIsVisible={setIsVisible}
      veil="rgba(0, 0, 0, 0.72)"
      closesOutside
      label="Discard Changes?"
    >
      <Zoom isShown={isVisible} duration={isVisible ? 220 : 180}>
        <MessageCard
          icon={
            <View style={styles.badge}>
              <WarningDiscIcon width={14} height={14} fill={colors.errorRed} />
            </View>
          }
          title="Discard Changes?"
          buttons={[
            { children: 'Cancel', ...quietButton, onPress: close },
            { children: 'Discard', bg: colors.red3, onPress: whenDiscarded },
          ]}
        >
          <ThemedText color={colors.textGrey} textAlign="center">
            {'All entered data will be permanently\nremoved and cannot be recovered.'}
          </ThemedText>
        </MessageCard>
      </Zoom>
    </ModalFrame>
  );
}

const styles = StyleSheet.create({ badge: { alignItems: 'center', marginBottom: spacing(2) } });
