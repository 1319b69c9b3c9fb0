import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { useOnReturn } from '@/hooks/useOnReturn';
import { usePagedList } from '@/hooks/usePagedList';
import { navigate, socialScreens } from '@/navigation';
import { isSet, type SocialJob } from '@/records/social';
import { socialService } from '@/services/socialService';
import { spacing } from '@/theme';

import { JobCard } from '../jobs/JobCard';
import { Loading } from '../look/Loading';
import { Note } from '../look/Note';
import { usePalette } from '../look/palette';
import { SocialList } from '../look/SocialList';
import { SocialPage } from '../look/SocialPage';
import { TabStrip } from '../look/TabStrip';
import { actingId, useActing } from '../people/useActing';

type View = { type?: 1 | 2; empty: string };

const views = {
  'All Jobs': { empty: 'No jobs are available at the moment.' },
  'My Jobs': { type: 1, empty: "You haven't posted any jobs yet." },
  'Applied Jobs': { type: 2, empty: "You haven't applied to any jobs yet." },
} satisfies Record<string, View>;

const viewNames = Object.keys(views) as (keyof typeof views)[];

/** The job adverts of the network. A page sees only its own. */
export function AllJobsScreen() {
  const { text } = usePalette();
  const isPage = isSet(useActing().is_page);
  const [shown, setShown] = useState(viewNames[isPage ? 1 : 0]);
  return (
    <SocialPage
      title="Jobs"
      right={
        <VectorIconBtn
          name="add"
          iconType="Ionicons"
          size={7}
          color={text}
          accessibilityLabel="Post a job"
          onPress={() => navigate(socialScreens.socialCreateJob)}
        />
      }
    >
      {!isPage && <TabStrip names={viewNames} shown={shown} onShow={setShown} />}
      {/* Made anew for each view: after a failed load, the jobs of one would stand under the name of another. */}
      <Jobs key={shown} {...views[shown]} />
    </SocialPage>
  );
}

const drawJob = (job: SocialJob) => <JobCard job={job} />;

function Jobs({ type, empty }: View) {
  const list = usePagedList<SocialJob>({
    load: async () => ({ rows: (await socialService.getJobListing({ user_id: actingId(), type })).jobs }),
  });
  useOnReturn(list.renew);
  return (
    <SocialList
      list={list}
      renderRow={drawJob}
      rowGap={spacing(3)}
      skeleton={<Loading text="Loading jobs..." />}
      empty={<Note icon="briefcase-outline" title="No jobs found" line={empty} />}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({ list: { paddingVertical: spacing(3) } });
