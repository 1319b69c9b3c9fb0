import { StyleSheet, View } from 'react-native';

import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { heightRatio, widthRatio } from '@/theme';

type Props = {
  /** Index of the file that is shown. */
  index: number;
  count: number;
  onTurn: (index: number) => void;
  isDisabled?: boolean;
  /** Names the button that leads to the last file. */
  lastLabel?: string;
};

/** Buttons that lead through several files, one at a time. */
export function PagingBar({ index, count, onTurn, isDisabled, lastLabel }: Props) {
  if (count < 2) return null;
  return (
    <View style={styles.bar}>
      {index > 0 && (
        <ButtonWidget {...look} isDisabled={isDisabled} onPress={() => onTurn(index - 1)}>
          Previous
        </ButtonWidget>
      )}
      {index < count - 1 && (
        <ButtonWidget {...look} isDisabled={isDisabled} onPress={() => onTurn(index + 1)} style={styles.next}>
          {(index === count - 2 && lastLabel) || 'Next'}
        </ButtonWidget>
      )}
    </View>
  );
}

const look = { w: 42, borderRadius: 3, fontSize: 15 };

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', paddingHorizontal: widthRatio(5), paddingVertical: heightRatio(2) },
  next: { marginLeft: 'auto' },
});
