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

const storageKey = '@app_dark_mode';

type DarkMode = { darkMode: boolean; toggleDarkMode: () => void; isLoading: boolean };

const DarkModeContext = createContext<DarkMode | undefined>(undefined);

/** Light where nothing can be read. */
async function getDarkMode(): Promise<boolean> {
  try {
    return (await keyValueStorage.getItem(storageKey)) === 'true';
  } catch (error) {
    console.warn('The dark mode could not be read.', error);
    return false;
  }
}

const setDarkMode = (value: boolean) =>
  keyValueStorage
    .setItem(storageKey, String(value))
    .catch((error: unknown) => console.warn('The dark mode could not be kept.', error));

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
