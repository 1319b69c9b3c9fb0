import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { PressCover } from '@/platform/PressCover';
import type { FeedPost } from '@/records/social';
import { thumb } from '@/theme';

import { usePalette } from '../look/palette';
import { SocialButton } from '../look/SocialButton';
import { SocialText } from '../look/SocialText';
import { TimeAgo } from '../look/TimeAgo';
import { Avatar } from '../people/Avatar';
import { openProfile } from '../people/openProfile';
import { pictureOf } from '../people/pictureOf';
import { PlaceBox } from '../posts/PlaceBox';
import { PostActions } from '../posts/PostActions';
import { PostPhotos } from '../posts/PostPhotos';
import { PostText } from '../posts/PostText';
import { RepostedBy } from '../posts/RepostedBy';
import { PostOptionsMenu } from './PostOptionsMenu';
import { useFollowing } from './useFollowing';
import { usePostOptions } from './usePostOptions';

type Props = {
  /** The post as it is drawn, see `useDrawnPost`. */
  post: FeedPost;
  onComment: () => void;
};

const side = 16;

/** The post above its comments. */
export function PostBlock({ post, onComment }: Props) {
  const { text } = usePalette();
  const following = useFollowing(post);
  const { isOwn, isBusy, options } = usePostOptions(post, following);
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const { isFollowing, isSaving, follow } = following;

  return (
    <View style={styles.block}>
      <View style={styles.inset}>
        <View style={styles.head}>
          <Touchable onPress={() => openProfile(post.user)} style={styles.author}>
            <Avatar picture={pictureOf(post.user)} />
            <View style={styles.texts}>
              <SocialText fontWeight="700" numberOfLines={2}>
                {post.user.full_name}
              </SocialText>
              {post.created_at && <TimeAgo time={post.created_at} />}
            </View>
          </Touchable>
          {!isOwn && (
            <View>
              <SocialButton
                w={29}
                look={isFollowing ? 'outlined' : 'filled'}
                isLoading={isSaving}
                onPress={() => void follow(!isFollowing)}
              >
                {isFollowing ? 'Following' : 'Follow'}
              </SocialButton>
              {/* After a quick answer, the second press of a glove would undo the first one. */}
              <PressCover key={String(isFollowing)} />
            </View>
          )}
          <VectorIconBtn
            name="ellipsis-vertical"
            iconType="Ionicons"
            color={text}
            accessibilityLabel="Options"
            isDisabled={isBusy}
            onPress={() => setIsMenuOpen(true)}
          />
        </View>
        <RepostedBy user={post.reposted_by} style={styles.repostedBy} />
        <PostText text={post.caption} />
        <PlaceBox place={post.place} />
      </View>
      <PostPhotos images={post.images} left={side} height={500} />
      <View style={styles.inset}>
        <PostActions post={post} onComment={onComment} />
      </View>
      <PostOptionsMenu isVisible={isMenuOpen} close={() => setIsMenuOpen(false)} options={options} />
    </View>
  );
}

const styles = StyleSheet.create({
  // Takes back the margins that make the name easy to press.
  repostedBy: { marginVertical: -6 },
  block: { gap: 10, paddingTop: 12 },
  inset: { gap: 10, paddingHorizontal: side },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  author: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: thumb },
  texts: { flex: 1 },
});
