import type { SocialJob } from '@/records/social';
import { truncateText } from '@/utils/texts';

export type JobStatus = { word: string; color: string };

const closed: JobStatus = { word: 'Closed', color: '#ef4444' };
const active: JobStatus = { word: 'Active', color: '#10b981' };
const grey = '#6b7280';

/** Cards take a job as closed once it has a closing date, and so where the back end doesn't say that it has none. */
export const isClosed = ({ status, closed_date }: SocialJob) => status === 0 || closed_date !== null;

export function statusOf(job: SocialJob): JobStatus {
  if (isClosed(job)) return closed;
  return job.status === 1 ? active : { word: 'Inactive', color: grey };
}

/** On the job's own screen the closing date stands beside it, and people can apply until it is closed. */
export const ownStatusOf = ({ status }: SocialJob): JobStatus =>
  status === 0 ? closed : status === 1 ? active : { word: 'Unknown', color: grey };

export const applicantsText = (count?: number | null) =>
  `${count ?? 0} ${count === 1 ? 'applicant' : 'applicants'}`;

/** What a card tells of the job. */
export const shortDescription = ({ description }: SocialJob) => truncateText(description, 120);
