import { SocialButton } from '../look/SocialButton';
import { SocialSheet } from '../look/SocialSheet';
import { SocialText } from '../look/SocialText';
import type { useRepost } from './useRepost';

const words = {
  repost: {
    title: 'Repost',
    icon: 'repeat',
    line: 'Share this post with your followers',
    busy: 'Reposting...',
  },
  delete: {
    title: 'Delete Repost',
    icon: 'trash-outline',
    line: 'Are you sure you want to delete this repost?',
    busy: 'Deleting...',
  },
};

/** Asks before a post is reposted, or a repost is taken back. */
export function RepostModal({ isDeletion, isAsking, isSending, close, send }: ReturnType<typeof useRepost>) {
  const { title, icon, line, busy } = words[isDeletion ? 'delete' : 'repost'];
  return (
    <SocialSheet title={title} isVisible={isAsking} close={close}>
      <SocialText color="faded" textAlign="center">
        {line}
      </SocialText>
      <SocialButton
        look={isDeletion ? 'danger' : 'filled'}
        icon={icon}
        isLoading={isSending}
        progress={busy}
        onPress={() => void send()}
      >
        {title}
      </SocialButton>
      <SocialButton look="outlined" onPress={close}>
        {isSending ? 'Close' : 'Cancel'}
      </SocialButton>
    </SocialSheet>
  );
}
