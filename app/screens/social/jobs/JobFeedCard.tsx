import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { Touchable } from '@/components/buttons/Touchable';
import { navigate, socialScreens } from '@/navigation';
import type { SocialJob, SocialUser } from '@/records/social';
import { colors, thumb } from '@/theme';

import { usePalette } from '../look/palette';
import { getRelativeTime } from '../look/serverTime';
import { SocialIcon } from '../look/SocialIcon';
import { SocialText } from '../look/SocialText';
import { Avatar } from '../people/Avatar';
import { openProfile } from '../posts/RepostedBy';
import { Fact, StatusPill } from './JobFacts';
import { applicantsText, statusOf, truncateText } from './jobTexts';

type Props = { job: SocialJob; /** Who has posted it. */ user: SocialUser };

/** An advert among the posts of the feed. */
export const JobFeedCard = memo(function JobFeedCard({ job, user }: Props) {
  const { card, box, line } = usePalette();
  const picture = user.profile_pic ? { uri: user.profile_pic } : images.logo;
  return (
    <Touchable
      accessible={false}
      accessibilityRole={undefined}
      onPress={() => navigate(socialScreens.socialJobDetail, { jobId: job.id, jobTitle: job.title })}
      style={[styles.card, { backgroundColor: card, borderBottomColor: line }]}
    >
      <View style={styles.line}>
        <Touchable onPress={() => openProfile(user)} style={styles.poster}>
          <Avatar picture={picture} />
          <SocialText fontWeight="700" numberOfLines={1} style={styles.rest}>
            {user.full_name}
          </SocialText>
        </Touchable>
        <View style={styles.badge}>
          <SocialIcon name="briefcase" size={3.5} />
          <SocialText fontSize={12} fontWeight="700" style={styles.onGreen}>
            JOB POST
          </SocialText>
        </View>
      </View>
      <View style={[styles.job, { backgroundColor: box }]}>
        <View style={styles.line}>
          <SocialText fontSize={17} fontWeight="700" style={styles.rest}>
            {job.title}
          </SocialText>
          <StatusPill {...statusOf(job)} />
        </View>
        <SocialText color="faded">{truncateText(job.description)}</SocialText>
        <View style={styles.facts}>
          <Fact icon="people-outline" text={applicantsText(job.appliers)} />
          <Fact icon="calendar-outline" text={`Posted ${getRelativeTime(job.created_at)}`} />
        </View>
      </View>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  card: { gap: 10, padding: 10, paddingTop: 14, borderBottomWidth: StyleSheet.hairlineWidth },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  poster: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: thumb },
  rest: { flex: 1 },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingVertical: 5,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: colors.thumbColor,
  },
  onGreen: { color: colors.white },
  job: { gap: 10, padding: 14, borderRadius: 12 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 6 },
});
