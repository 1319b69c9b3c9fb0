import { useSyncExternalStore } from 'react';

import { followAppState } from '@/platform/appWindow';

const today = () => new Date().toDateString();

/** "Wed Mar 05 2025". Changes when the user comes back to the app on another day. */
export const useToday = (): string => useSyncExternalStore(followAppState, today);
