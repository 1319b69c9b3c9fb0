import { MessageCard, type MessageCardProps } from './MessageCard';
import { ModalFrame } from './ModalFrame';

type Props = Omit<MessageCardProps, 'onCrossPress'> & {
  isVisible: boolean;
  /** Called by the back action, and with `hasCross` by the cross. */
  onClose?: () => void;
  hasCross?: boolean;
};

/** A message or a question in the middle of the screen. */
export const CardModal = ({ isVisible, onClose, hasCross, ...card }: Props) => (
  <ModalFrame
    isVisible={isVisible}
    setIsVisible={card.isBusy ? undefined : onClose}
    veil="rgba(0, 0, 0, 0.5)"
    label={typeof card.title === 'string' ? card.title : undefined}
  >
    <MessageCard {...card} onCrossPress={hasCross ? onClose : undefined} />
  </ModalFrame>
);
