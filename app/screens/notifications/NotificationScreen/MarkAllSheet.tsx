import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { ModalFrame } from '@/components/dialogs/ModalFrame';
import { toasting } from '@/platform/toasts';
import { refusalText } from '@/services/api';
import { notificationService } from '@/services/notificationService';
import { colors, fonts, heightRatio, shadows } from '@/theme';

type Props = {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  onMarked: () => void;
};

const title = 'Mark all notifications as read';

export function MarkAllSheet({ isVisible, setIsVisible, onMarked }: Props) {
  const [isMarking, setIsMarking] = useState(false);

  async function readAllNotificationsStatus() {
    setIsMarking(true);
    await notificationService
      .readAllNotificationStatus()
      .then(onMarked, refusal => toasting.showToast(refusalText(refusal) || 'Please try again later'));
    setIsMarking(false);
    setIsVisible(false);
  }

  return (
    <ModalFrame
      isVisible={isVisible}
      setIsVisible={isMarking ? undefined : setIsVisible}
      veil="rgba(0, 0, 0, 0.5)"
      place="flex-end"
      closesOutside
      label={title}
    >
      <View style={styles.sheet}>
        <ThemedText accessibilityRole="header" fontFamily={fonts.ltHeavy} fontSize="name">
          {title}
        </ThemedText>
        <ButtonWidget w={80} fontSize="button" isLoading={isMarking} onPress={readAllNotificationsStatus}>
          Mark all as read
        </ButtonWidget>
      </View>
    </ModalFrame>
  );
}

const styles = StyleSheet.create({
  sheet: {
    ...shadows[6],
    alignItems: 'center',
    width: '100%',
    gap: heightRatio(3),
    padding: 20,
    paddingBottom: heightRatio(4),
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: colors.white,
  },
});
