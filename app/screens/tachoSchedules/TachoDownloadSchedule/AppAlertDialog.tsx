import { CardModal } from '@/components/dialogs/CardModal';
import { quietButton } from '@/components/dialogs/MessageCard';
import { ThemedText } from '@/components/text/ThemedText';
import { colors } from '@/theme';

type Props = {
  header: string;
  description: string;
  okButtonText?: string;
  okButtonColor?: string;
  okOnPress: () => void;
  okButtonLoading?: boolean;
  isOpen: boolean;
  onClose: () => void;
};

/** Asks before something is done. */
export function AppAlertDialog({
  header,
  description,
  okButtonText,
  okButtonColor = colors.primary,
  okOnPress,
  okButtonLoading,
  isOpen,
  onClose,
}: Props) {
  const ok = {
    children: okButtonText || 'OK',
    bg: okButtonColor,
    isLoading: okButtonLoading,
    progress: 'Please wait...',
    // "Please wait..." has to fit where a shorter word stood.
    ...(okButtonLoading && { fontSize: 13 }),
    onPress: okOnPress,
  };
  return (
    <CardModal
      isVisible={isOpen}
      onClose={onClose}
      hasCross
      isBusy={okButtonLoading}
      title={header}
      buttons={[{ children: 'Cancel', ...quietButton, onPress: onClose }, ok]}
    >
      <ThemedText>{description}</ThemedText>
    </CardModal>
  );
}
