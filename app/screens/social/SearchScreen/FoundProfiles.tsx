import { usePagedList } from '@/hooks/usePagedList';
import { isSet, type SocialUser } from '@/records/social';
import { socialService } from '@/services/socialService';

import { ListEnd } from '../look/ListEnd';
import { Note } from '../look/Note';
import { SocialIcon } from '../look/SocialIcon';
import { SocialList } from '../look/SocialList';
import { socialPage } from '../look/socialPage';
import { openProfile } from '../people/openProfile';
import { PersonRow } from '../people/PersonRow';
import { pictureOf } from '../people/pictureOf';
import { actingId } from '../people/useActing';

const drawProfile = (user: SocialUser) => (
  <PersonRow
    picture={pictureOf(user)}
    name={user.full_name}
    line={isSet(user.drovik) ? 'Drovik User' : 'Regular User'}
    right={<SocialIcon name="chevron-forward" size={5} color="faded" />}
    onPress={() => openProfile(user)}
  />
);

/** People and pages whose names hold this text. */
export function FoundProfiles({ content }: { content: string }) {
  const list = usePagedList<SocialUser>({
    async load(page) {
      const asked = { user_id: actingId(), content, type: 1 as const, page };
      const { users, pagination } = await socialService.search(asked);
      return socialPage(users, pagination);
    },
  });
  return (
    <SocialList
      list={list}
      renderRow={drawProfile}
      onRefresh={null}
      failureTitle="Failed to search profiles"
      empty={
        <Note icon="people-outline" title="No profiles found" line="Try searching with different keywords" />
      }
      end={<ListEnd text="No more profiles to show" />}
    />
  );
}
