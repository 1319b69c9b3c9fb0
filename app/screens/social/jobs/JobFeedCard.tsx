import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import type { SocialJob, SocialUser } from '@/records/social';
import { colors, radius, thumb } from '@/theme';

import { usePalette } from '../look/palette';
import { SocialText } from '../look/SocialText';
import { useRelativeTime } from '../look/TimeAgo';
import { Avatar } from '../people/Avatar';
import { openProfile } from '../people/openProfile';
import { pictureOf } from '../people/pictureOf';
import { Badge, Fact, JobFrame, StatusPill } from './JobFacts';
import { applicantsText, shortDescription, statusOf } from './jobTexts';

type Props = { job: SocialJob; /** Who has posted it. */ user: SocialUser };

/** A job advert among the posts of the feed. */
export const JobFeedCard = memo(function JobFeedCard({ job, user }: Props) {
  const { card, box, line } = usePalette();
  const posted = useRelativeTime(job.created_at);
  return (
    <JobFrame job={job} style={[styles.card, { backgroundColor: card, borderBottomColor: line }]}>
      <View style={styles.line}>
        <Touchable onPress={() => openProfile(user)} style={styles.poster}>
          <Avatar picture={pictureOf({ profile_pic: user.profile_pic, drovik: true })} />
          <SocialText fontWeight="700" numberOfLines={1} style={styles.rest}>
            {user.full_name}
          </SocialText>
        </Touchable>
        <Badge icon="briefcase" text="JOB POST" color={colors.lightGreen} />
      </View>
      <View style={[styles.job, { backgroundColor: box }]}>
        <View style={styles.line}>
          <SocialText fontSize="name" fontWeight="700" style={styles.rest}>
            {job.title}
          </SocialText>
          <StatusPill {...statusOf(job)} />
        </View>
        <SocialText color="faded">{shortDescription(job)}</SocialText>
        <View style={styles.facts}>
          <Fact icon="people-outline" text={applicantsText(job.appliers)} />
          <Fact icon="calendar-outline" text={`Posted ${posted}`} />
        </View>
      </View>
    </JobFrame>
  );
});

const styles = StyleSheet.create({
  card: { gap: 10, padding: 10, paddingTop: 14, borderBottomWidth: StyleSheet.hairlineWidth },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  poster: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: thumb },
  rest: { flex: 1 },
  job: { gap: 10, padding: 14, borderRadius: radius.card },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 6 },
});
