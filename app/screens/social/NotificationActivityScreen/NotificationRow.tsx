import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { textAbout, useSave } from '@/hooks/useSave';
import { navigate, socialScreens } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { isSet, type SocialNotification } from '@/records/social';
import { socialService } from '@/services/socialService';
import { colors, gap, thumb, widthRatio } from '@/theme';

import { usePalette } from '../look/palette';
import { SocialButton } from '../look/SocialButton';
import { SocialIcon } from '../look/SocialIcon';
import { SocialText } from '../look/SocialText';
import { TimeAgo } from '../look/TimeAgo';
import { Avatar } from '../people/Avatar';
import { openProfile } from '../people/openProfile';
import { pictureOf } from '../people/pictureOf';

type Kind = { icon: string; color: string; deed?: string };

const kinds: Record<number, Kind> = {
  1: { icon: 'person', color: colors.primary, deed: 'started following you' },
  2: { icon: 'chatbubble', color: '#2196f3', deed: 'commented on your post' },
  3: { icon: 'at', color: '#ff9800', deed: 'mentioned you' },
  4: { icon: 'repeat', color: '#4caf50', deed: 'reposted your post' },
};
const otherKind: Kind = { icon: 'notifications', color: colors.textGrey };

function getNotificationMessage({ type, user }: SocialNotification): string {
  const { deed } = kinds[type] ?? otherKind;
  return deed ? `${user?.full_name || 'Someone'} ${deed}` : 'You have a new notification';
}

/** Opens the post that the notification is about, or the profile of whoever caused it. */
function openNotification({ post_id, user }: SocialNotification) {
  if (post_id) navigate(socialScreens.postDetail, { postId: post_id });
  else if (user?.id) openProfile(user);
}

type Props = {
  notification: SocialNotification;
  /** Called when a request to follow was answered. */
  onAnswered: (notification: SocialNotification) => void;
  /** Called when that has failed. Only its answer may have been lost: the list has to load again. */
  onFailure: () => void;
};

export function NotificationRow({ notification, onAnswered, onFailure }: Props) {
  const { line } = usePalette();
  const { type, user, follow_pending, created_at } = notification;
  const isRequest = type === 1 && isSet(follow_pending);
  const { icon, color } = kinds[type] ?? otherKind;
  const picture = <Avatar picture={pictureOf(user)} />;
  const words = (
    <View style={styles.words}>
      <SocialText>{getNotificationMessage(notification)}</SocialText>
      <TimeAgo time={created_at} />
    </View>
  );
  const look = [styles.row, { borderBottomColor: line }];

  if (isRequest)
    return (
      <View style={look}>
        {picture}
        <View style={styles.request}>
          {words}
          <Answers
            id={notification.id}
            name={user?.full_name}
            onAnswered={() => onAnswered(notification)}
            onFailure={onFailure}
          />
        </View>
      </View>
    );
  return (
    <Touchable onPress={() => openNotification(notification)} style={look}>
      <View style={[styles.badge, { backgroundColor: color }]}>
        <SocialIcon name={icon} size={5} color="onColor" />
      </View>
      {words}
      {picture}
    </Touchable>
  );
}

const answers = [
  { label: 'Approve', look: 'filled', type: 1, done: 'Follow request approved' },
  { label: 'Reject', look: 'outlined', type: 2, done: 'Follow request rejected' },
] as const;

type AnswersProps = {
  id: SocialNotification['id'];
  name?: string;
  onAnswered: () => void;
  onFailure: () => void;
};

/** "Approve" and "Reject". Both are disabled while one is being sent. */
function Answers({ id, name, onAnswered, onFailure }: AnswersProps) {
  const { isSaving, save } = useSave();
  return (
    <View style={styles.answers}>
      {answers.map(({ label, look, type, done }) => (
        <SocialButton
          key={label}
          look={look}
          isDisabled={isSaving}
          style={styles.answer}
          onPress={() =>
            save({
              send: () => socialService.followerApproveReject({ notification_id: id, type }),
              onSaved: (_, { isInFront }) => {
                onAnswered();
                showAlert('Success', textAbout(name, done, isInFront));
              },
              onRefused: (_, { isInFront }) => {
                onFailure();
                showAlert('Error', textAbout(name, 'Failed to process follow request', isInFront));
              },
            })
          }
        >
          {label}
        </SocialButton>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.columns,
    minHeight: thumb,
    paddingVertical: 12,
    paddingHorizontal: widthRatio(4),
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  badge: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
  words: { flex: 1, gap: 2 },
  request: { flex: 1, gap: gap.words },
  answers: { flexDirection: 'row', gap: gap.columns },
  answer: { flex: 1 },
});
