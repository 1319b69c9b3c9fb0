import { InfoDiscIcon } from '@/components/icons/statusIcons';
import { Touchable } from '@/components/buttons/Touchable';
import { colors, globalStyles, heightRatio } from '@/theme';

import { TooltipInstructionModal } from './TooltipInstructionModal';

type Props = {
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
  title?: string;
  instruction?: string;
  instructionFile?: string;
  /** Percent of the window's height. */
  marginTop?: number;
};

/** The small "i" that opens the instructions of a question. */
export const TooltipComponent = ({
  isOpen,
  setIsOpen,
  title = 'Instructions Detail',
  instruction,
  instructionFile,
  marginTop = 0,
}: Props) => (
  <>
    <Touchable
      accessibilityLabel="Instructions"
      aria-expanded={isOpen}
      onPress={() => setIsOpen(true)}
      style={[globalStyles.iconButton, { marginTop: heightRatio(marginTop) }]}
    >
      <InfoDiscIcon width={6.5} height={6.5} fill={isOpen ? colors.primary : colors.borderGrey2} />
    </Touchable>
    <TooltipInstructionModal
      isVisible={isOpen}
      setIsVisible={setIsOpen}
      title={title}
      description={instruction}
      instructionFile={instructionFile}
    />
  </>
);
