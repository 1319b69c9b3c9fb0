import { useIsFocused } from '@react-navigation/native';
import type { PropsWithChildren, ReactElement } from 'react';

import { ScreenGuard } from '@/components/routes/ScreenGuard';
import { PressCover } from '@/platform/PressCover';

/** What every stack puts around each of its screens. */
export const screenLayout = ({ children }: { children: ReactElement }) => (
  <CoveredScreen>{children}</CoveredScreen>
);

function CoveredScreen({ children }: PropsWithChildren) {
  const isFocused = useIsFocused();
  return (
    <>
      <ScreenGuard>{children}</ScreenGuard>
      {isFocused && <PressCover />}
    </>
  );
}
