import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SocialJob } from '@/records/social';
import { gap, widthRatio } from '@/theme';

import { Fact, StatusPill } from '../jobs/JobFacts';
import { applicantsText, ownStatusOf } from '../jobs/jobTexts';
import { usePalette } from '../look/palette';
import { formatDate } from '../look/serverTime';
import { SocialIcon } from '../look/SocialIcon';
import { SocialText } from '../look/SocialText';
import { useRelativeTime } from '../look/TimeAgo';
import { openProfile } from '../people/openProfile';
import { PersonRow } from '../people/PersonRow';
import { pictureOf } from '../people/pictureOf';

/** All that is known of a job. */
export function JobFactsSheet({ job }: { job: SocialJob }) {
  const { user, created_at, closed_date } = job;
  const details = [
    ['Job ID', `#${job.id}`],
    ['Posted Date', formatDate(created_at ?? '') || 'Unknown'],
    ['Closed Date', closed_date && formatDate(closed_date)],
    ['Auto Close', job.auto_close ? 'Yes' : 'No'],
  ];
  return (
    <>
      <Block>
        <SocialText accessibilityRole="header" fontSize="banner" fontWeight="700">
          {job.title}
        </SocialText>
        <View style={styles.facts}>
          <StatusPill {...ownStatusOf(job)} />
          <Fact icon="people-outline" text={applicantsText(job.appliers)} />
          <Fact icon="calendar-outline" text={`Posted ${useRelativeTime(created_at)}`} />
        </View>
      </Block>
      <Block title="Job Description">
        <SocialText>{job.description}</SocialText>
      </Block>
      <Block title="Posted by">
        <PersonRow
          isPlain
          size={50}
          picture={pictureOf(user)}
          name={user?.full_name}
          line="Tap to view profile"
          right={<SocialIcon name="chevron-forward" size={5} color="faded" />}
          onPress={user && (() => openProfile(user))}
        />
      </Block>
      <Block title="Job Details">
        {details.map(([label, value]) =>
          value ? (
            <View key={label} style={styles.detail}>
              <SocialText color="faded">{label}</SocialText>
              <SocialText fontWeight="700">{value}</SocialText>
            </View>
          ) : null,
        )}
      </Block>
    </>
  );
}

const Block = ({ title, children }: PropsWithChildren<{ title?: string }>) => (
  <View style={[styles.block, { borderBottomColor: usePalette().line }]}>
    {title && (
      <SocialText accessibilityRole="header" fontSize="name" fontWeight="700">
        {title}
      </SocialText>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  block: { gap: gap.words, padding: widthRatio(4), borderBottomWidth: StyleSheet.hairlineWidth },
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 16, rowGap: 6 },
  detail: { flexDirection: 'row', justifyContent: 'space-between', gap: gap.parts },
});
