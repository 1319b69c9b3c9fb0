import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { navigate, socialScreens } from '@/navigation';
import type { SocialJob } from '@/records/social';
import { colors } from '@/theme';

import { usePalette } from '../look/palette';
import { SocialIcon } from '../look/SocialIcon';
import { SocialText } from '../look/SocialText';
import type { JobStatus } from './jobTexts';

type FrameProps = PropsWithChildren<{ job: SocialJob; style: StyleProp<ViewStyle> }>;

/** A card that opens a job. Screen readers read its texts one by one, since the poster is a button within it. */
export const JobFrame = ({ job, ...frame }: FrameProps) => (
  <Touchable
    accessible={false}
    accessibilityRole={undefined}
    onPress={() => navigate(socialScreens.socialJobDetail, { jobId: job.id, jobTitle: job.title })}
    {...frame}
  />
);

/** Says whether a job is still open. */
export function StatusPill({ word, color }: JobStatus) {
  const { card, line } = usePalette();
  return (
    <View style={[styles.pill, { backgroundColor: card, borderColor: line }]}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <SocialText fontSize="label" fontWeight="700" style={styles.capitals}>
        {word}
      </SocialText>
    </View>
  );
}

export const Fact = ({ icon, text }: { icon: string; text: string }) => (
  <View style={styles.fact}>
    <SocialIcon name={icon} size={4} color="faded" />
    <SocialText color="faded" fontSize="small">
      {text}
    </SocialText>
  </View>
);

export const Badge = ({ icon, text, color }: { icon: string; text: string; color: string }) => (
  <View style={[styles.badge, { backgroundColor: color }]}>
    <SocialIcon name={icon} size={3.5} tint={colors.white} />
    <SocialText fontSize="label" fontWeight="700" style={styles.onColor}>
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
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingVertical: 5,
    paddingHorizontal: 10,
    borderRadius: 12,
  },
  onColor: { color: colors.white },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 5 },
});
