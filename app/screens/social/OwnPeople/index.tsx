import { useCallback, useState, type ReactElement } from 'react';

import { usePagedList, type Page, type PagedRows } from '@/hooks/usePagedList';
import { PressCover } from '@/platform/PressCover';
import { sameId } from '@/records/common';
import { isSet, type SocialUser } from '@/records/social';
import { socialService } from '@/services/socialService';

import { Loading } from '../look/Loading';
import { Note } from '../look/Note';
import { SocialList } from '../look/SocialList';
import { SocialPage } from '../look/SocialPage';
import { socialPage } from '../look/socialPage';
import { FollowButton, PersonButton } from '../people/PersonButton';
import { PersonRow } from '../people/PersonRow';
import { facelessPictureOf } from '../people/pictureOf';
import { actingId } from '../people/useActing';

type ButtonProps = Pick<PagedRows<SocialUser>, 'changeRows' | 'removeRows'> & {
  user: SocialUser;
  /** Called when the row leaves the list, and those below move up. */
  onLeave: () => void;
};

function FollowBack({ user, changeRows }: ButtonProps) {
  const setIsFollowed = (followed_back: boolean) =>
    changeRows(rows => rows.map(row => (sameId(row.id, user.id) ? { ...row, followed_back } : row)));
  return <FollowButton user={user} isFollowed={isSet(user.followed_back)} setIsFollowed={setIsFollowed} />;
}

function Unblock({ user, changeRows, removeRows, onLeave }: ButtonProps) {
  const isOther = (row: SocialUser) => !sameId(row.id, user.id);
  return (
    <PersonButton
      user={user}
      label="Unblock"
      look="danger"
      send={() => socialService.blockUser({ user_id: user.id, logged_in_user: actingId(), type: 0 })}
      show={() => {
        changeRows(rows => rows.filter(isOther));
        onLeave();
      }}
      // A pull may have brought the row back already.
      takeBack={() => changeRows(rows => [...rows.filter(isOther), user])}
      onDone={() => removeRows(row => !isOther(row))}
      done={() => 'User has been unblocked'}
      failed="Failed to unblock user"
    />
  );
}

type Kind = {
  title: string;
  load: (page: number) => Promise<Page<SocialUser> | undefined>;
  icon: string;
  empty: string;
  Button: (props: ButtonProps) => ReactElement;
};

const followers: Kind = {
  title: 'Followers',
  async load(page) {
    const asked = { user_id: actingId(), page, logged_in_user: actingId() };
    const answer = await socialService.getFollowers(asked);
    return socialPage(answer.followers ?? [], answer.pagination);
  },
  icon: 'people-outline',
  empty: 'You have no any followers.',
  Button: FollowBack,
};

const blocked: Kind = {
  title: 'Blocked',
  async load(page) {
    const answer = await socialService.getBlockedUsers({ user_id: actingId(), page });
    return socialPage(answer.blocked_users ?? [], answer.pagination);
  },
  icon: 'ban-outline',
  empty: "You haven't blocked anyone",
  Button: Unblock,
};

/** The people who follow the acting profile, or whom it has blocked, with a button for each. */
function OwnPeople({ kind: { title, load, icon, empty, Button } }: { kind: Kind }) {
  const list = usePagedList<SocialUser>({ load });
  const { changeRows, removeRows } = list;
  const [leavers, setLeavers] = useState(0);
  const renderPerson = useCallback(
    (user: SocialUser) => (
      <PersonRow
        picture={facelessPictureOf(user)}
        name={user.full_name}
        right={
          <Button
            user={user}
            changeRows={changeRows}
            removeRows={removeRows}
            onLeave={() => setLeavers(count => count + 1)}
          />
        }
      />
    ),
    [Button, changeRows, removeRows],
  );
  return (
    <SocialPage title={title}>
      <SocialList
        list={list}
        renderRow={renderPerson}
        // All rows of this page may be leaving while there are further pages.
        empty={list.hasNext ? <Loading /> : <Note icon={icon} title={empty} />}
      />
      {/* Another person's button has moved under the thumb. */}
      <PressCover key={leavers} />
    </SocialPage>
  );
}

export const FollowersList = () => <OwnPeople kind={followers} />;
export const BlockedUsersList = () => <OwnPeople kind={blocked} />;
