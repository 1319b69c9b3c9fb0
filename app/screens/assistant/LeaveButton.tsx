import { StyleSheet } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { goBack } from '@/navigation';
import { thumb } from '@/theme';

import { WhiteChevronIcon } from './icons';

/** Leaves the assistant, unless it has an `onPress`. */
export const LeaveButton = ({ onPress = goBack }: { onPress?: () => void }) => (
  <Touchable accessibilityLabel="Back" onPress={onPress} style={styles.button}>
    <WhiteChevronIcon width={5} height={5} />
  </Touchable>
);

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', width: thumb, height: thumb },
});
