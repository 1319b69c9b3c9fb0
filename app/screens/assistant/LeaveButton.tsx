import { Touchable } from '@/components/buttons/Touchable';
import { goBack } from '@/navigation';
import { globalStyles } from '@/theme';

import { WhiteChevronIcon } from './icons';

/** Leaves the assistant, unless it has an `onPress`. */
export const LeaveButton = ({ onPress = goBack }: { onPress?: () => void }) => (
  <Touchable accessibilityLabel="Back" onPress={onPress} style={globalStyles.iconButton}>
    <WhiteChevronIcon width={5} height={5} />
  </Touchable>
);
