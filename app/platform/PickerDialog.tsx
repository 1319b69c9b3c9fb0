import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';

import { colors, fonts, shadows, textRatio, widthRatio } from '@/theme';

import { ModalWindow } from './ModalWindow';

type Props = PropsWithChildren<{
  onCancel: () => void;
  /** Absent while there is nothing to confirm. */
  onConfirm?: () => void;
}>;

/** The small window around a date picker that has none of its own. */
export function PickerDialog({ onCancel, onConfirm, children }: Props) {
  const buttons = [
    { text: 'Cancel', color: colors.textGrey, onPress: onCancel },
    { text: 'Confirm', color: colors.primary, onPress: onConfirm },
  ];
  return (
    <ModalWindow isVisible animation="fade" onClose={onCancel} label="Choose a date">
      <View style={styles.veil}>
        <View style={styles.card}>
          {children}
          <View style={styles.buttons}>
            {buttons.map(({ text, color, onPress }) => (
              <TouchableOpacity
                key={text}
                accessibilityRole="button"
                disabled={!onPress}
                onPress={onPress}
                style={styles.button}
              >
                <Text style={[styles.buttonText, { color: onPress ? color : colors.darkGrey }]}>{text}</Text>
              </TouchableOpacity>
            ))}
          </View>
        </View>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.blackOpacity },
  card: {
    ...shadows[6],
    width: widthRatio(85),
    maxWidth: 400,
    paddingTop: 20,
    borderRadius: 16,
    backgroundColor: colors.white,
  },
  buttons: {
    flexDirection: 'row',
    marginTop: 20,
    borderTopWidth: 1,
    borderTopColor: colors.lightGrey,
  },
  button: { flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  buttonText: { fontFamily: fonts.ltHeavy, fontSize: textRatio('lead') },
});
