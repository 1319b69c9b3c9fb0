import { useEffect, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { AlertHost } from './components/dialogs/AlertHost';
import { NotificationHost } from './components/dialogs/NotificationHost';
import { ToastHost } from './components/dialogs/ToastHost';
import { DarkModeProvider } from './hooks/useDarkMode';
import { Frame } from './shell/Frame';
import { MainContainer } from './shell/MainContainer';
import { fontsSettled } from './platform/fonts';
import { followAppState, hideSplash, lockPortrait, placesTextsAnew } from './platform/appWindow';
import { persistor, store } from './store/store';
import { usePushMessages } from './usePushMessages';

function useIsOver(work: Promise<unknown>): boolean {
  const [isOver, setIsOver] = useState(false);
  useEffect(() => void work.then(() => setIsOver(true)), [work]);
  return isOver;
}

export function App() {
  const areFontsSettled = useIsOver(fontsSettled);
  // Nothing is drawn before the state of the last run is back.
  const isRestored = useIsOver(persistor.restored);
  const isReady = isRestored && areFontsSettled;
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
            <Frame>{(areFontsSettled || placesTextsAnew) && <MainContainer />}</Frame>
            <NotificationHost />
            <ToastHost />
            <AlertHost />
          </SafeAreaProvider>
        </DarkModeProvider>
      )}
    </Provider>
  );
}
