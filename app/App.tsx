import { useFonts } from 'expo-font';
import { useEffect, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { AlertHost } from './components/dialogs/AlertHost';
import { NotificationHost } from './components/dialogs/NotificationHost';
import { ToastHost } from './components/dialogs/ToastHost';
import { DarkModeProvider } from './hooks/useDarkMode';
import { Frame } from './shell/Frame';
import { MainContainer } from './shell/MainContainer';
import { followAppState, hideSplash, lockPortrait } from './platform/appWindow';
import { persistor, store } from './store/store';
import { fontFiles } from './theme/fontFiles';
import { usePushMessages } from './usePushMessages';

/** Whether the state of the last run is back. Nothing is drawn before. */
function useRestored(): boolean {
  const [isRestored, setIsRestored] = useState(false);
  useEffect(() => void persistor.restored.then(() => setIsRestored(true)), []);
  return isRestored;
}

export function App() {
  const [hasFonts, fontError] = useFonts(fontFiles);
  const isRestored = useRestored();
  const isReady = isRestored && (hasFonts || fontError !== null);
  usePushMessages();

  useEffect(() => void lockPortrait(), []);
  useEffect(() => {
    if (isReady) void hideSplash();
  }, [isReady]);
  // The system may end the app at any time once it has left the foreground.
  useEffect(() => followAppState(state => state === 'background' && void persistor.flush()), []);

  return (
    <Provider store={store}>
      {isRestored && (
        <DarkModeProvider>
          <SafeAreaProvider>
            <Frame>{isReady && <MainContainer />}</Frame>
            <NotificationHost />
            <ToastHost />
            <AlertHost />
          </SafeAreaProvider>
        </DarkModeProvider>
      )}
    </Provider>
  );
}
