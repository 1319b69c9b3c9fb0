import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { ModalFrame } from '@/components/dialogs/ModalFrame';
import { sayWhyAfter, useSave } from '@/hooks/useSave';
import { notificationService } from '@/services/notificationService';
import { colors, fonts, heightRatio, shadows } from '@/theme';

type Props = {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  onMarked: () => void;
};

const title = 'Mark all notifications as read';

export function MarkAllSheet({ isVisible, setIsVisible, onMarked }: Props) {
  const { isSaving, save } = useSave();

  const markAll = () =>
    save({
      send: notificationService.readAllNotificationStatus,
      onSaved: onMarked,
      onRefused: sayWhyAfter('Your notifications were not marked as read.'),
    }).then(() => setIsVisible(false));

  return (
    <ModalFrame
      isVisible={isVisible}
      setIsVisible={isSaving ? undefined : setIsVisible}
      veil="rgba(0, 0, 0, 0.5)"
      sheetColor={colors.white}
      closesOutside
      label={title}
    >
      <View style={styles.sheet}>
        <ThemedText accessibilityRole="header" fontFamily={fonts.ltHeavy} fontSize="name">
          {title}
        </ThemedText>
        <ButtonWidget w={80} fontSize="button" isLoading={isSaving} onPress={() => void markAll()}>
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
