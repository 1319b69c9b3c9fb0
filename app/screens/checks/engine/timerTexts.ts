/** "25:01:01" for 90061 seconds. */
export const formatTimerDisplay = (seconds: number): string =>
  [Math.floor(seconds / 3600), Math.floor((seconds % 3600) / 60), seconds % 60]
    .map(part => String(part).padStart(2, '0'))
    .join(':');

/** The same for a report, which takes a time of day: after 24 hours it begins anew. */
export const formatReportTimer = (seconds: number): string => formatTimerDisplay(seconds % (24 * 3600));
