import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { sameId } from '@/records/common';
import { isSet, type SocialJob } from '@/records/social';
import { colors, gap, radius, shadows, thumb, widthRatio } from '@/theme';

import { usePalette } from '../look/palette';
import { formatDate } from '../look/serverTime';
import { SocialText } from '../look/SocialText';
import { Avatar } from '../people/Avatar';
import { openProfile } from '../people/openProfile';
import { pictureOf } from '../people/pictureOf';
import { useActing } from '../people/useActing';
import { Badge, Fact, JobFrame, StatusPill } from './JobFacts';
import { applicantsText, isClosed, shortDescription, statusOf } from './jobTexts';

/** An advert in the list of jobs. */
export const JobCard = memo(function JobCard({ job }: { job: SocialJob }) {
  const { card, line } = usePalette();
  const isOwn = sameId(job.user_id, useActing().id);
  const { user } = job;
  return (
    <JobFrame job={job} style={[styles.card, { backgroundColor: card, borderColor: line }]}>
      <View style={styles.status}>
        <StatusPill {...statusOf(job)} />
      </View>
      <SocialText fontSize="name" fontWeight="700">
        {job.title}
      </SocialText>
      <SocialText color="faded">{shortDescription(job)}</SocialText>
      <Fact icon="people-outline" text={applicantsText(job.appliers)} />
      <View style={styles.line}>
        <Touchable isDisabled={!user} onPress={() => user && openProfile(user)} style={styles.poster}>
          <Avatar picture={pictureOf({ profile_pic: user?.profile_pic, drovik: true })} size={30} />
          <View style={styles.rest}>
            <SocialText fontWeight="700" fontSize="body">
              {user?.full_name}
            </SocialText>
            <SocialText color="faded" fontSize="label">
              {isOwn ? 'You posted this job' : 'Job Poster'}
            </SocialText>
          </View>
        </Touchable>
        <View style={styles.line}>
          {isOwn && <Badge icon="checkmark" text="Your Job" color={colors.lightGreen} />}
          {isClosed(job) && <Badge icon="lock-closed" text="Closed" color={colors.red3} />}
        </View>
      </View>
      <View style={[styles.foot, { borderTopColor: line }]}>
        <Fact icon="calendar-outline" text={`Posted on ${formatDate(job.created_date ?? '')}`} />
        {isSet(job.auto_close) && <Fact icon="time-outline" text="Auto-close enabled" />}
      </View>
    </JobFrame>
  );
});

const styles = StyleSheet.create({
  card: {
    ...shadows[2],
    gap: gap.words,
    marginHorizontal: widthRatio(4),
    padding: 14,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.card,
  },
  status: { flexDirection: 'row' },
  // Two badges may need a line of their own below the name.
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  poster: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: '55%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.words,
    minHeight: thumb,
  },
  rest: { flex: 1 },
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 16,
    rowGap: 6,
    paddingTop: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
});
