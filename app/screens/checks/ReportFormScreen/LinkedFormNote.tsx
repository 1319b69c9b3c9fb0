import { StyleSheet, View } from 'react-native';

import { IconWidget } from '@/components/icons/IconWidget';
import { ThemedText } from '@/components/text/ThemedText';
import { useAppSelector } from '@/store/hooks';
import { colors, gap, radius, spacing, widthRatio } from '@/theme';

import { isLinkedForm, openForm } from '../openForm';

/** Tells the driver, who has just submitted a form, why there is another one. */
export function LinkedFormNote() {
  const isLinked = useAppSelector(isLinkedForm);
  const name = useAppSelector(state => openForm(state).name);
  if (!isLinked) return null;
  return (
    <View style={styles.note}>
      <IconWidget name="link" size={4} />
      <ThemedText color={colors.primary} style={styles.text}>
        {`Your last form is submitted. One of its answers calls for this one, too: ${name}.`}
      </ThemedText>
    </View>
  );
}

const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.words,
    maxWidth: widthRatio(92),
    marginBottom: spacing(3),
    padding: spacing(4),
    borderWidth: 1,
    borderColor: colors.primary,
    borderRadius: radius.card,
    backgroundColor: colors.white,
  },
  text: { flex: 1 },
});
