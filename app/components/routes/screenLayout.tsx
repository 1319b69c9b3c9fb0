import { useIsFocused } from '@react-navigation/native';
import type { PropsWithChildren, ReactElement } from 'react';

import { PressCover } from '@/platform/PressCover';
import { ScreenInFront } from '@/platform/screenWindows';

import { ScreenGuard } from './ScreenGuard';

/** What every stack puts around each of its screens. */
export const screenLayout = ({ children }: { children: ReactElement }) => (
  <CoveredScreen>{children}</CoveredScreen>
);

function CoveredScreen({ children }: PropsWithChildren) {
  const isFocused = useIsFocused();
  return (
    <ScreenInFront value={isFocused}>
      <ScreenGuard>{children}</ScreenGuard>
      {isFocused && <PressCover />}
    </ScreenInFront>
  );
}
