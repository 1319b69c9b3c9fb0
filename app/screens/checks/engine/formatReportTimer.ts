import { formatTimerDisplay } from '@/utils/dates';

/** The time taken as a report wants it, a time of day: after 24 hours it begins anew. */
export const formatReportTimer = (seconds: number): string => formatTimerDisplay(seconds % (24 * 3600));
