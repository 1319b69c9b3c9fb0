import { useSyncExternalStore } from 'react';

import { followAppState } from '@/platform/appWindow';

const today = () => new Date().toDateString();

/** "Wed Mar 05 2025": the day on which the user last came to the app. */
export const useToday = (): string => useSyncExternalStore(followAppState, today);
