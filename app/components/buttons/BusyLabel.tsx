import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { ThemedText, type ThemedTextProps } from '@/components/text/ThemedText';

/** Replaces a button's label while it is busy. */
export function BusyLabel({ text, ...label }: ThemedTextProps) {
  return (
    <View style={styles.row}>
      <ActivityIndicator color={label.color} />
      {text ? (
        <ThemedText {...label} style={styles.text}>
          {text}
        </ThemedText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flexShrink: 1 },
});
