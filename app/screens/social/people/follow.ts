import { isSet, type SocialUser } from '@/records/social';
import { socialService } from '@/services/socialService';
import { quietly } from '@/utils/quietly';

import { actingId } from './useActing';

type Outcome = {
  isFollowed: boolean;
  /** The other one still has to agree. */
  isPending?: boolean;
  text?: string;
};

/**
 * Follows or unfollows somebody, and tells what became of it. A private profile is asked first; only its full record tells
 * that it is private, not the short one in a list. `text` is missing if that couldn't be loaded.
 */
export async function follow({ id }: SocialUser, isWanted: boolean): Promise<Outcome> {
  const user_id = actingId();
  await socialService.followUnfollow({ follow_id: id, type: isWanted ? 1 : 0, user_id });
  if (!isWanted) return { isFollowed: false, text: 'You have unfollowed this user' };

  const asked = { user_id: id, logged_in_user: user_id };
  const answer = await quietly(
    socialService.getUserInfo(asked),
    'It is not known whether a follow needs a consent.',
  );
  if (!answer?.user) return { isFollowed: true };
  const { account_type, followed } = answer.user;
  if (isSet(account_type) && !isSet(followed))
    return { isFollowed: false, isPending: true, text: 'Your request to follow was sent' };
  return { isFollowed: true, text: 'You are now following this user' };
}
