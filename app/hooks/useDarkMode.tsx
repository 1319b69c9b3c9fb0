import {
  createContext,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useState,
  type PropsWithChildren,
} from 'react';

import { keyValueStorage } from '@/platform/keyValueStorage';
import { quietly } from '@/utils/quietly';

const storageKey = '@app_dark_mode';

type DarkMode = { darkMode: boolean; toggleDarkMode: () => void; isLoading: boolean };

const DarkModeContext = createContext<DarkMode | undefined>(undefined);

/** Light if the setting can't be read. */
async function getDarkMode(): Promise<boolean> {
  const stored = await quietly(keyValueStorage.getItem(storageKey), 'The dark mode could not be read.');
  return stored === 'true';
}

const setDarkMode = (value: boolean) =>
  quietly(keyValueStorage.setItem(storageKey, String(value)), 'The dark mode could not be kept.');

/** The drivers' network can be dark; the fleet app never is. */
export function DarkModeProvider({ children }: PropsWithChildren) {
  const [chosen, setChosen] = useState<boolean>();
  const [stored, setStored] = useState<boolean>();
  useEffect(() => void getDarkMode().then(setStored), []);

  const darkMode = chosen ?? stored ?? false;
  const toggleDarkMode = useCallback(() => {
    setChosen(!darkMode);
    void setDarkMode(!darkMode);
  }, [darkMode]);
  const isLoading = stored === undefined;
  const mode = useMemo(
    () => ({ darkMode, toggleDarkMode, isLoading }),
    [darkMode, toggleDarkMode, isLoading],
  );
  return <DarkModeContext value={mode}>{children}</DarkModeContext>;
}

export function useDarkMode(): DarkMode {
  const mode = useContext(DarkModeContext);
  if (!mode) throw new Error('useDarkMode must be used within a DarkModeProvider');
  return mode;
}
