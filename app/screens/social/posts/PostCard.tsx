import { memo } from 'react';
import { StyleSheet, View, type ImageSourcePropType } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { navigate, socialScreens } from '@/navigation';
import { isSet, type FeedPost, type SocialPost } from '@/records/social';
import { radius } from '@/theme';

import { SocialIcon } from '../look/SocialIcon';
import { SocialText } from '../look/SocialText';
import { TimeAgo } from '../look/TimeAgo';
import { usePalette } from '../look/palette';
import { Avatar } from '../people/Avatar';
import { openProfile } from '../people/openProfile';
import { pictureOf } from '../people/pictureOf';
import { PlaceBox } from './PlaceBox';
import { PostActions } from './PostActions';
import { PostPhotos } from './PostPhotos';
import { PostText } from './PostText';
import { RepostedBy } from './RepostedBy';
import { useDrawnPost } from './useDrawnPost';

type Commenter = { name?: string; picture: ImageSourcePropType };

type Props = {
  /** The post as it was loaded. */
  post: FeedPost;
  /** Replaces the usual way of saving, which shows the result at once. */
  onSave?: (post: FeedPost) => void;
  /** In a profile's list of replies: who has written the comment that comes with the post. */
  commenter?: Commenter;
};

/** A post in a list. Memoised: its properties must stay the same from one drawing to the next. */
export const PostCard = memo(function PostCard({ post: loaded, onSave, commenter }: Props) {
  const post = useDrawnPost(loaded);
  const { card, line } = usePalette();
  const frame = [styles.card, { backgroundColor: card, borderBottomColor: line }];
  if (isSet(loaded.blocked)) return <LockedPost style={frame} />;

  const open = (openKeyboard?: true) =>
    navigate(socialScreens.postDetail, {
      postId: post.id,
      repost_id: post.repost_id ?? undefined,
      openKeyboard,
      post: loaded,
    });
  const comment = () => open(true);
  const { user, user_comment } = post;
  return (
    // For screen readers, the card isn't one button: they reach what is in it.
    <Touchable
      accessible={false}
      accessibilityRole={undefined}
      activeOpacity={0.9}
      onPress={() => open()}
      style={frame}
    >
      <RepostedBy user={post.reposted_by} style={styles.repostedBy} />
      <View style={styles.top}>
        <Avatar picture={pictureOf(user)} size={avatar} />
        <View style={styles.texts}>
          <View style={styles.line}>
            <Touchable hitSlop={nameSlop} onPress={() => openProfile(user)} style={styles.name}>
              <SocialText fontWeight="700" numberOfLines={1}>
                {user.full_name}
              </SocialText>
            </Touchable>
            <TimeAgo time={post.created_at} />
          </View>
          <PostText text={post.caption} mentions={post.mentions} />
          <PlaceBox place={post.place} />
        </View>
      </View>
      <PostPhotos images={post.images} left={column} />
      <View style={styles.foot}>
        <PostActions post={post} onComment={comment} onSave={onSave && (() => onSave(post))} />
        {user_comment && (
          <OwnComment
            comment={user_comment}
            commenter={commenter ?? { name: user.full_name, picture: pictureOf(user) }}
            onPress={comment}
          />
        )}
      </View>
    </Touchable>
  );
});

const LockedPost = ({ style }: { style: object }) => (
  <View style={[style, styles.locked]}>
    <SocialIcon name="lock-closed" size={7} color="faded" />
    <SocialText color="faded">Content Not Available</SocialText>
  </View>
);

type OwnCommentProps = {
  comment: NonNullable<SocialPost['user_comment']>;
  commenter: Commenter;
  onPress: () => void;
};

function OwnComment({ comment, commenter, onPress }: OwnCommentProps) {
  const { box } = usePalette();
  return (
    <Touchable onPress={onPress} style={[styles.comment, { backgroundColor: box }]}>
      <Avatar picture={commenter.picture} size={32} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <SocialText fontSize="body" fontWeight="700" numberOfLines={1} style={styles.name}>
            {commenter.name}
          </SocialText>
          <TimeAgo time={comment.created_at} />
        </View>
        <SocialText fontSize="body">{comment.comment}</SocialText>
      </View>
    </Touchable>
  );
}

const avatar = 40;
const edge = 10;
/** Where texts and photos begin, from the left. */
const column = edge + avatar + edge;
const nameSlop = { top: 14, bottom: 14, left: 0, right: 4 };

const styles = StyleSheet.create({
  card: { gap: 10, paddingTop: 14, paddingBottom: 4, borderBottomWidth: StyleSheet.hairlineWidth },
  // Leaves room to press this name and the author's below it.
  repostedBy: { marginTop: -14, marginBottom: 4, paddingLeft: column, paddingRight: edge },
  top: { flexDirection: 'row', gap: edge, paddingHorizontal: edge },
  texts: { flex: 1, gap: 6 },
  // Above its neighbours, since the area in which the name can be pressed reaches over them.
  line: { zIndex: 1, flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  name: { flexShrink: 1 },
  foot: { gap: 4, paddingLeft: column, paddingRight: edge },
  locked: { alignItems: 'center', gap: 8, paddingVertical: 36 },
  comment: { flexDirection: 'row', gap: 10, marginBottom: 10, padding: 10, borderRadius: radius.card },
});
