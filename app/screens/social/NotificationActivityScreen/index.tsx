import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useOnReturn } from '@/hooks/useOnReturn';
import { usePagedList } from '@/hooks/usePagedList';
import type { SocialNotification } from '@/records/social';
import { socialService } from '@/services/socialService';

import { Chips } from '../look/Chips';
import { ListEnd } from '../look/ListEnd';
import { Note } from '../look/Note';
import { SocialButton } from '../look/SocialButton';
import { SocialList } from '../look/SocialList';
import { SocialPage } from '../look/SocialPage';
import { socialPage } from '../look/socialPage';
import { actingId } from '../people/useActing';
import { NotificationRow } from './NotificationRow';

const chips = [
  ['All', 0],
  ['Follows', 1],
  ['Replies', 2],
  ['Mentions', 3],
  ['Reposts', 4],
] as const;

/** Who has followed, answered, mentioned or reposted the acting profile. Also a tab of the dashboard. */
export function NotificationActivityScreen() {
  const [type, setType] = useState<(typeof chips)[number][1]>(0);
  const list = usePagedList<SocialNotification>({
    async load(page) {
      const asked = { user_id: actingId(), type, page };
      const { notifications, pagination } = await socialService.getNotifications(asked);
      return socialPage(notifications, pagination);
    },
  });
  const { startOver, renew, removeRows } = list;
  useOnReturn(renew);

  function choose(chosen: typeof type) {
    setType(chosen);
    startOver();
  }

  const renderNotification = useCallback(
    (notification: SocialNotification) => (
      <NotificationRow
        notification={notification}
        onAnswered={({ id }) => removeRows(row => row.id === id)}
        onFailure={renew}
      />
    ),
    [removeRows, renew],
  );

  return (
    <SocialPage title="Notifications">
      <Chips chips={chips} chosen={type} onChoose={choose} />
      <SocialList
        list={list}
        renderRow={renderNotification}
        failureTitle="Failed to load notifications"
        empty={
          <Note
            icon="notifications-outline"
            title="No notifications yet"
            line="When you get notifications, they'll appear here"
          />
        }
        moreButton={(next, isLoadingNext) => (
          <View style={styles.more}>
            <SocialButton isLoading={isLoadingNext} progress="Loading..." onPress={next}>
              Load More
            </SocialButton>
          </View>
        )}
        end={<ListEnd text="No more notifications" />}
      />
    </SocialPage>
  );
}

const styles = StyleSheet.create({ more: { padding: 16 } });
