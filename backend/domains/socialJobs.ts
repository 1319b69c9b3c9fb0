import type { SocialJob } from '@/records/social';

import { nextId } from '../core/answers';
import type { SocialCall, SocialRoutes } from '../core/routes';
import type { World } from '../world';
import {
  areApart,
  eventTypes,
  flag,
  identity,
  memberOf,
  refused,
  stamp,
  tell,
  type Job,
  type Profile,
} from './social';

export const jobRecord = (world: World, me: Profile, job: Job) =>
  ({
    id: job.id,
    title: job.title,
    description: job.description,
    status: job.status,
    closed_date: job.closed && stamp(job.closed),
    auto_close: flag(job.autoClose),
    appliers: job.applicants.size,
    user_id: job.poster,
    user: identity(memberOf(world, job.poster)),
    created_at: stamp(job.created),
    already_applied: flag(job.applicants.has(me.id)),
    has_phone: flag(me.phone),
  }) satisfies SocialJob;

function openJob(world: World, me: Profile, id: unknown): Job {
  const job = world.social.jobs.find(held => String(held.id) === String(id));
  if (!job || areApart(world, me, memberOf(world, job.poster)))
    throw refused('This job doesn’t exist any more.', 404);
  return job;
}

const limits = { title: 100, description: 1000 };

export const socialJobRoutes: SocialRoutes = {
  /** `type` 1: the profile's own jobs, 2: those that it has applied for; without it, all. */
  'POST /ai/social_job_listing': ({ world, me, body }: SocialCall<{ type?: string }>) => {
    const isAsked = ({ poster, applicants }: Job) =>
      body.type === '1' ? poster === me.id : body.type !== '2' || applicants.has(me.id);
    const jobs = world.social.jobs.filter(
      job => isAsked(job) && !areApart(world, me, memberOf(world, job.poster)),
    );
    return {
      jobs: jobs.map(job => {
        const { created_at, already_applied, has_phone, ...record } = jobRecord(world, me, job);
        return { ...record, created_date: created_at.slice(0, 10) };
      }),
    };
  },

  'POST /ai/social_job_detail': ({ world, me, body }: SocialCall<{ jobb_id: string }>) => ({
    post: jobRecord(world, me, openJob(world, me, body.jobb_id)),
  }),

  'POST /ai/social_post_job': ({ world, me, body }: SocialCall<Record<'title' | 'description', string>>) => {
    for (const field of ['title', 'description'] as const) {
      const { length } = body[field]?.trim() ?? '';
      if (!length || length > limits[field])
        throw refused(`The ${field} must have 1 to ${limits[field]} characters.`);
    }
    const job: Job = {
      id: nextId(world.social.jobs),
      poster: me.id,
      title: body.title.trim(),
      description: body.description.trim(),
      status: 1,
      closed: null,
      autoClose: false,
      created: world.clock.now(),
      applicants: new Set(),
    };
    world.social.jobs.unshift(job);
    return { message: 'Posted', job: jobRecord(world, me, job) };
  },

  'POST /ai/social_job_apply': ({ world, me, body }: SocialCall<{ jobb_id: string }>) => {
    const job = openJob(world, me, body.jobb_id);
    const fault =
      (me.owner && 'Pages can’t apply for jobs.') ||
      (job.poster === me.id && 'This is your own job.') ||
      (job.status !== 1 && 'This job is closed.') ||
      (!me.phone && 'Add your phone number first.');
    if (fault) throw refused(fault);
    if (!job.applicants.has(me.id))
      tell(world, { to: job.poster, by: me.id, type: eventTypes.other, created: world.clock.now() });
    job.applicants.add(me.id);
    return { message: 'Applied' };
  },
};
