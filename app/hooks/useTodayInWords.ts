import { useToday } from './useToday';

/** "5 March, 2025", or "5 Mar, 2025". A greeting, and so in the words of the device's language. */
export function useTodayInWords(month: 'long' | 'short'): string {
  // Phones keep the app over night.
  useToday();
  const today = new Date();
  return `${today.getDate()} ${today.toLocaleDateString(undefined, { month })}, ${today.getFullYear()}`;
}
