import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { ThemedText, type ThemedTextProps } from '@/components/atoms/ThemedText';

/** What a button shows in place of its label while it is busy. */
export function BusyLabel({ text, ...label }: ThemedTextProps) {
  return (
    <View style={styles.row}>
      <ActivityIndicator color={label.color} />
      {text ? <ThemedText {...label}>{text}</ThemedText> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
