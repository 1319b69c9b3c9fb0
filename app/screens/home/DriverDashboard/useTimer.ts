import { useEffect, useState } from 'react';

import { formatTimerDisplay } from '@/utils/dates';

/** The time since `since` as "07:04:09", counted every second. "00:00:00" before that. */
export function useTimer(since: number): string {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const ticking = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(ticking);
  }, []);

  return formatTimerDisplay(Math.max(0, Math.floor((now - since) / 1000)));
}
