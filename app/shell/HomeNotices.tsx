import { useSyncExternalStore, type PropsWithChildren } from 'react';

import { followRoute, isHomeInFront } from '@/navigation/navigationRef';
import { ScreenInFront } from '@/platform/screenWindows';

/** For notices that outlive the home although they are part of it: they show only there. */
export const HomeNotices = ({ children }: PropsWithChildren) => (
  <ScreenInFront value={useSyncExternalStore(followRoute, isHomeInFront)}>{children}</ScreenInFront>
);
