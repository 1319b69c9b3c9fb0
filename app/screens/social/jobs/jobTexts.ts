import type { SocialJob } from '@/records/social';
import { truncateText } from '@/utils/texts';

export type JobStatus = { word: string; color: string };

const closed: JobStatus = { word: 'Closed', color: '#ef4444' };
const active: JobStatus = { word: 'Active', color: '#10b981' };
const grey = '#6b7280';

/** For cards, a job is closed as soon as it has a closing date. Only null means that it has none. */
export const isClosed = ({ status, closed_date }: SocialJob) => status === 0 || closed_date !== null;

export function statusOf(job: SocialJob): JobStatus {
  if (isClosed(job)) return closed;
  return job.status === 1 ? active : { word: 'Inactive', color: grey };
}

/** On its own screen, a job is open until it is really closed: the closing date stands beside that. */
export const ownStatusOf = ({ status }: SocialJob): JobStatus =>
  status === 0 ? closed : status === 1 ? active : { word: 'Unknown', color: grey };

export const applicantsText = (count?: number | null) =>
  `${count ?? 0} ${count === 1 ? 'applicant' : 'applicants'}`;

/** The description as a card shows it. */
export const shortDescription = ({ description }: SocialJob) => truncateText(description, 120);
