import { useEffect, useState } from 'react';

const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0');

/** The time since a moment as "07:04:09", counted on every second; "00:00:00" until that moment comes. */
export function useTimer(since: number): string {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const ticking = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(ticking);
  }, []);

  const seconds = Math.max(0, (now - since) / 1000);
  return [seconds / 3600, (seconds / 60) % 60, seconds % 60].map(twoDigits).join(':');
}
