import { useAnswer } from '@/hooks/useAnswer';
import { useOnReturn } from '@/hooks/useOnReturn';
import { sameId, type Id } from '@/records/common';
import type { SocialUser } from '@/records/social';
import { socialService } from '@/services/socialService';

import { actingId, useActing } from '../people/useActing';

type Info = NonNullable<Awaited<ReturnType<typeof socialService.getUserInfo>>>;

export type Profile = Info & { user: SocialUser };

async function load(user_id: Id): Promise<Profile | undefined> {
  const answer = await socialService.getUserInfo({ user_id, logged_in_user: actingId() });
  return answer?.user ? { ...answer, user: answer.user } : undefined;
}

/** A profile, loaded again on each return. The last answer stays meanwhile, and if that fails. */
export function useProfile(user_id: Id) {
  const { lastAnswer, hasFailed, retry: reload } = useAnswer(user_id, () => load(user_id));
  useOnReturn(reload);
  const own = useActing();
  const isOwn = sameId(user_id, own.id);
  // One's own record on the device is there at once, and as new as any answer: `getUserInfo` renews it.
  const profile = isOwn ? { ...lastAnswer, user: own } : lastAnswer;
  return { profile, isOwn, hasFailed, reload };
}
