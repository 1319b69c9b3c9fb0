import { StyleSheet, View } from 'react-native';

import { ModalFrame } from '@/components/dialogs/ModalFrame';
import { heightRatio, spacing, widthRatio } from '@/theme';

import { usePalette } from '../look/palette';
import { SocialButton } from '../look/SocialButton';
import { SocialText } from '../look/SocialText';
import type { useRepost } from './useRepost';

const words = {
  repost: { title: 'Repost', line: 'Share this post with your followers', busy: 'Reposting...' },
  delete: {
    title: 'Delete Repost',
    line: 'Are you sure you want to delete this repost?',
    busy: 'Deleting...',
  },
};

/** Asks before a post is passed on, or before that is taken back. */
export function RepostModal({ isReposted, isAsking, isSending, close, send }: ReturnType<typeof useRepost>) {
  const { card } = usePalette();
  const { title, line, busy } = words[isReposted ? 'delete' : 'repost'];
  return (
    <ModalFrame
      isVisible={isAsking}
      setIsVisible={close}
      animation="slide"
      place="flex-end"
      veil="rgba(0, 0, 0, 0.5)"
      closesOutside
      label={title}
    >
      <View style={[styles.sheet, { backgroundColor: card }]}>
        <SocialText accessibilityRole="header" fontSize={20} fontWeight="700" textAlign="center">
          {title}
        </SocialText>
        <SocialText color="faded" textAlign="center">
          {line}
        </SocialText>
        <SocialButton
          look={isReposted ? 'danger' : 'filled'}
          isLoading={isSending}
          progress={busy}
          onPress={() => void send()}
        >
          {title}
        </SocialButton>
        <SocialButton look="outlined" onPress={close}>
          Cancel
        </SocialButton>
      </View>
    </ModalFrame>
  );
}

const styles = StyleSheet.create({
  sheet: {
    width: widthRatio(100),
    gap: spacing(3),
    padding: widthRatio(6),
    paddingBottom: heightRatio(5),
    borderTopLeftRadius: widthRatio(5),
    borderTopRightRadius: widthRatio(5),
  },
});
