import { useAnswer } from '@/hooks/useAnswer';
import { useOnReturn } from '@/hooks/useOnReturn';
import { sameId, type Id } from '@/records/common';
import type { SocialUser } from '@/records/social';
import { socialService } from '@/services/socialService';

import { acting, actingId, useActing } from '../people/useActing';

type Info = NonNullable<Awaited<ReturnType<typeof socialService.getUserInfo>>>;

export type Profile = Info & {
  user: SocialUser;
  /** The acting profile's record at the time of the request. */
  askedBy?: SocialUser;
};

async function load(user_id: Id): Promise<Profile | undefined> {
  const askedBy = acting();
  const answer = await socialService.getUserInfo({ user_id, logged_in_user: actingId() });
  return answer?.user ? { ...answer, user: answer.user, askedBy } : undefined;
}

/** A profile, loaded again on each return. The last answer stays meanwhile, and if that fails. */
export function useProfile(user_id: Id) {
  const { lastAnswer, hasFailed, retry: reload } = useAnswer(user_id, () => load(user_id));
  useOnReturn(reload);
  const own = useActing();
  const isOwn = sameId(user_id, own.id);
  // One's own record on the device counts until an answer comes that was asked for after the last save.
  const isOlder = isOwn && lastAnswer?.askedBy !== own;
  const profile = isOlder ? { ...lastAnswer, user: { ...lastAnswer?.user, ...own } } : lastAnswer;
  return { profile, isOwn, hasFailed, reload };
}
