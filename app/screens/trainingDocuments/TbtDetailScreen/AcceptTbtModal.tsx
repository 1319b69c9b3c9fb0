import { CardModal } from '@/components/dialogs/CardModal';
import { quietButton } from '@/components/dialogs/MessageCard';
import { ThemedText } from '@/components/text/ThemedText';
import { colors } from '@/theme';

type Props = {
  isVisible: boolean;
  /** Called by "Cancel" and the back action. */
  onCancelPress: () => void;
  onContinuePress: () => void;
  /** The document is being signed, which can't be cancelled. */
  isLoader: boolean;
};

/** Asks before a document is signed. */
export const AcceptTbtModal = ({ isVisible, onCancelPress, onContinuePress, isLoader }: Props) => (
  <CardModal
    isVisible={isVisible}
    onClose={onCancelPress}
    isBusy={isLoader}
    title={'Accept Terms &\nConditions'}
    buttons={[
      { ...quietButton, children: 'Cancel', onPress: onCancelPress },
      { children: 'Continue', isLoading: isLoader, onPress: onContinuePress },
    ]}
  >
    <ThemedText color={colors.textGrey} fontSize="lead" textAlign="center">
      {
        'Once you sign the document, you\nwill not be able to revert it again \never. Do you want to continue?'
      }
    </ThemedText>
  </CardModal>
);
