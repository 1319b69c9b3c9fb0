import { useCallback, useState } from 'react';

import { useOnReturn } from '@/hooks/useOnReturn';
import { usePagedList } from '@/hooks/usePagedList';
import type { SocialUser } from '@/records/social';
import { socialService } from '@/services/socialService';

import { ListEnd } from '../look/ListEnd';
import { Loading } from '../look/Loading';
import { Note } from '../look/Note';
import { SocialList } from '../look/SocialList';
import { SocialPage } from '../look/SocialPage';
import { socialPage } from '../look/socialPage';
import { openProfile } from '../people/openProfile';
import { FollowButton } from '../people/PersonButton';
import { PersonRow } from '../people/PersonRow';
import { pictureOf } from '../people/pictureOf';
import { actingId } from '../people/useActing';

/** People whom the acting profile may want to follow. */
export function SocialSuggestionsProfilesScreen() {
  const list = usePagedList<SocialUser>({
    async load(page) {
      const { users, pagination } = await socialService.getSuggestedUsers({ user_id: actingId(), page });
      return socialPage(users, pagination);
    },
  });
  // Somebody may have been followed on their own page.
  useOnReturn(list.renew);
  // The people followed on this visit: they stay in the list, marked, whatever a pull brings.
  const [followed, setFollowed] = useState<ReadonlySet<string>>(new Set());

  const renderPerson = useCallback(
    (user: SocialUser) => {
      const id = String(user.id);
      return (
        <PersonRow
          picture={pictureOf(user)}
          name={user.full_name}
          line={user.username && `@${user.username}`}
          onPress={() => openProfile(user)}
          right={
            <FollowButton
              user={user}
              isOnce
              isFollowed={followed.has(id)}
              setIsFollowed={isFollowed =>
                setFollowed(
                  held => new Set([...held].filter(other => other !== id).concat(isFollowed ? id : [])),
                )
              }
            />
          }
        />
      );
    },
    [followed],
  );

  return (
    <SocialPage title="Suggested Profiles">
      <SocialList
        list={list}
        renderRow={renderPerson}
        skeleton={<Loading text="Loading suggestions..." />}
        failureTitle="Failed to load suggested users"
        empty={
          <Note
            icon="people-outline"
            title="No suggestions available"
            line="We'll show you people to follow here"
          />
        }
        end={<ListEnd text="No more suggestions" />}
      />
    </SocialPage>
  );
}
