import type { SocialNotification } from '@/records/social';

import type { SocialCall, SocialRoutes } from '../core/routes';
import { areApart, flag, identity, memberOf, pageOf, refused, stamp } from './social';
import { unfollow } from './socialPeople';

export const socialActivityRoutes: SocialRoutes = {
  /** `type` 0: all notifications. */
  'POST /ai/social_user_notifications': ({
    world,
    me,
    body,
  }: SocialCall<{ type?: string; page?: string }>) => {
    const type = Number(body.type) || 0;
    const own = world.social.events.filter(
      event =>
        event.to === me.id &&
        (!type || event.type === type) &&
        !areApart(world, me, memberOf(world, event.by)),
    );
    return pageOf('notifications', own, body.page, (event): SocialNotification => ({
      id: event.id,
      type: event.type,
      user: identity(memberOf(world, event.by)),
      ...(event.post && { post_id: event.post }),
      follow_pending: flag(event.isPending),
      created_at: stamp(event.created),
    }));
  },

  /** Answers a request to follow: 1 approves, 2 rejects. Its notification disappears either way. */
  'POST /ai/social_follower_approve_reject': ({
    world,
    me,
    body,
  }: SocialCall<{ notification_id: string; type: string }>) => {
    const { events, follows } = world.social;
    const event = events.find(({ id, to }) => String(id) === body.notification_id && to === me.id);
    if (!event?.isPending) throw refused('This request doesn’t exist any more.', 404);
    if (!['1', '2'].includes(body.type)) throw refused('The type must be 1 or 2.');
    const request = follows.find(({ by, whom }) => by === event.by && whom === me.id)!;
    if (body.type === '1') {
      request.isPending = false;
      world.social.events = events.filter(held => held !== event);
    } else unfollow(world, memberOf(world, event.by), me);
    return { message: 'Saved' };
  },
};
