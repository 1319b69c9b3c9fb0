import { createContext, useContext, useState, type PropsWithChildren } from 'react';

import { CustomPopupUsersMenu } from './';

const SwitcherContext = createContext<(isOpen: boolean) => void>(() => {});

/** Opens the accounts of this device. */
export function useAccountSwitcher(): () => void {
  const setIsOpen = useContext(SwitcherContext);
  return () => setIsOpen(true);
}

/** Has the switcher for every home and menu: a logout leaves it open while the next account's home is built. */
export function AccountSwitcher({ children }: PropsWithChildren) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <SwitcherContext value={setIsOpen}>
      {children}
      <CustomPopupUsersMenu isVisible={isOpen} setIsVisible={setIsOpen} />
    </SwitcherContext>
  );
}
