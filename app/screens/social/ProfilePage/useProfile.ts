import { useAnswer } from '@/hooks/useAnswer';
import { useOnReturn } from '@/hooks/useOnReturn';
import { sameId, type Id } from '@/records/common';
import type { SocialUser } from '@/records/social';
import { socialService } from '@/services/socialService';

import { acting, actingId, useActing } from '../people/useActing';

type Info = NonNullable<Awaited<ReturnType<typeof socialService.getUserInfo>>>;

export type Profile = Info & {
  user: SocialUser;
  /** One's own record when it was asked for. */
  askedBy?: SocialUser;
};

async function load(user_id: Id): Promise<Profile | undefined> {
  const askedBy = acting();
  const answer = await socialService.getUserInfo({ user_id, logged_in_user: actingId() });
  return answer?.user ? { ...answer, user: answer.user, askedBy } : undefined;
}

/** Somebody's profile, loaded anew on each return. What is known of it stays meanwhile, and also when that fails. */
export function useProfile(user_id: Id) {
  const { lastAnswer, hasFailed, retry: reload } = useAnswer(user_id, () => load(user_id));
  useOnReturn(reload);
  const own = useActing();
  const isOwn = sameId(user_id, own.id);
  // One's own record is on the device. It counts until an answer comes that was asked for after it was saved last.
  const isOlder = isOwn && lastAnswer?.askedBy !== own;
  const profile = isOlder ? { ...lastAnswer, user: { ...lastAnswer?.user, ...own } } : lastAnswer;
  return { profile, isOwn, hasFailed, reload };
}
