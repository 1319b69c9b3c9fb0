import { createContext, useContext, useState, type PropsWithChildren } from 'react';

import { CustomPopupUsersMenu } from './';

const SwitcherContext = createContext<(isOpen: boolean) => void>(() => {});

/** Gives the function that opens the list of accounts on this device. */
export function useAccountSwitcher(): () => void {
  const setIsOpen = useContext(SwitcherContext);
  return () => setIsOpen(true);
}

/** Stands above all homes and menus, so that it stays open after a logout, while the next account's home is built. */
export function AccountSwitcher({ children }: PropsWithChildren) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <SwitcherContext value={setIsOpen}>
      {children}
      <CustomPopupUsersMenu isVisible={isOpen} setIsVisible={setIsOpen} />
    </SwitcherContext>
  );
}
