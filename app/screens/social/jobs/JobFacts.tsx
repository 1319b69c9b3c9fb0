import { StyleSheet, View } from 'react-native';

import { usePalette } from '../look/palette';
import { SocialIcon } from '../look/SocialIcon';
import { SocialText } from '../look/SocialText';
import type { JobStatus } from './jobTexts';

/** Whether a job can still be had. */
export function StatusPill({ word, color }: JobStatus) {
  const { card, line } = usePalette();
  return (
    <View style={[styles.pill, { backgroundColor: card, borderColor: line }]}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <SocialText fontSize={12} fontWeight="700" style={styles.capitals}>
        {word}
      </SocialText>
    </View>
  );
}

export const Fact = ({ icon, text }: { icon: string; text: string }) => (
  <View style={styles.fact}>
    <SocialIcon name={icon} size={4} color="faded" />
    <SocialText color="faded" fontSize={13}>
      {text}
    </SocialText>
  </View>
);

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 12,
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
  capitals: { textTransform: 'uppercase' },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 5 },
});
