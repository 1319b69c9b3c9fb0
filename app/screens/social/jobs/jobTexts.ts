import type { SocialJob } from '@/records/social';

/** Cards take a job as closed once it has a closing date, and so where the back end doesn't say that it has none. */
export const isClosed = ({ status, closed_date }: SocialJob) => status === 0 || closed_date !== null;

export function statusOf(job: SocialJob): { word: string; color: string } {
  if (isClosed(job)) return { word: 'Closed', color: '#ef4444' };
  return job.status === 1 ? { word: 'Active', color: '#10b981' } : { word: 'Inactive', color: '#6b7280' };
}

export const applicantsText = (count = 0) => `${count} ${count === 1 ? 'applicant' : 'applicants'}`;

/** The beginning of a long text. */
export const truncateText = (text = '', most = 120) =>
  text.length > most ? `${text.slice(0, most)}...` : text;
