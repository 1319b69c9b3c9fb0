import { useAnswer } from '@/hooks/useAnswer';
import { useOnReturn } from '@/hooks/useOnReturn';
import { sameId, type Id } from '@/records/common';
import { socialService } from '@/services/socialService';

import { actingId, useActing } from '../people/useActing';

async function load(user_id: Id) {
  const answer = await socialService.getUserInfo({ user_id, logged_in_user: actingId() });
  return answer?.user ? { ...answer, user: answer.user } : undefined;
}

export type Profile = NonNullable<Awaited<ReturnType<typeof load>>>;

/** Somebody's profile, loaded anew on each return. What is known of it stays meanwhile, and also when that fails. */
export function useProfile(user_id: Id) {
  const { lastAnswer, hasFailed, retry: reload } = useAnswer(user_id, () => load(user_id));
  useOnReturn(reload);
  const acting = useActing();
  const isOwn = sameId(user_id, acting.id);
  // One's own record is on the device, and may have been saved since.
  const profile = isOwn ? { ...lastAnswer, user: { ...lastAnswer?.user, ...acting } } : lastAnswer;
  return { profile, isOwn, hasFailed, reload };
}
