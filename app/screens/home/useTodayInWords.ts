import { useToday } from '@/hooks/useToday';

/** "5 March, 2025", or "5 Mar, 2025", in the device's language. */
export function useTodayInWords(month: 'long' | 'short'): string {
  // Draws anew when the app was kept open overnight.
  useToday();
  const today = new Date();
  return `${today.getDate()} ${today.toLocaleDateString(undefined, { month })}, ${today.getFullYear()}`;
}
