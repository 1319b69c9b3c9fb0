import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo, useState, type ComponentType } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { hasDriversHome } from '@/constants/userRoles';
import { useDarkMode } from '@/hooks/useDarkMode';
import { open } from '@/navigation';
import { checkStoreVersion } from '@/platform/storeVersion';
import { logoutSettled } from '@/services/authService/logoutActiveAccount';
import { useAppSelector } from '@/store/hooks';
import { abandonOpenCheck } from '@/store/openCheck';
import { isOnNetwork } from '@/store/selectors';
import { colors } from '@/theme';
import { refreshAccount } from '@/services/authService/refreshAccount';

import { nextStep } from './nextStep';

type SignatureGate = ComponentType<{
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  onComplete: () => void;
}>;

/** On a weak signal nobody waits for the app store. */
const longestCheckMs = 1500;

/** Every way into the app leads through here: it decides what the user must still do, and then opens their home. */
export function LoaderScreen({ signatureGate: Signature }: { signatureGate?: SignatureGate }) {
  const isFocused = useIsFocused();
  const account = useAppSelector(state => state.auth.activeUserData);
  const isSocial = useAppSelector(state => state.app.isSocial);
  const isMember = useAppSelector(isOnNetwork);
  const isDark = useDarkMode().darkMode && isSocial && isMember;
  const [mayEnter, setMayEnter] = useState(false);
  const [isSignatureClosed, setIsSignatureClosed] = useState(false);

  const step = useMemo(() => nextStep(account, isSocial), [account, isSocial]);
  const mayDecide = isFocused && mayEnter;

  // An app that must be updated leads nowhere; the frame around the screens says so, also over a home.
  useEffect(() => {
    const timer = setTimeout(() => setMayEnter(true), longestCheckMs);
    void checkStoreVersion().then(version => {
      clearTimeout(timer);
      setMayEnter(!version?.isNeeded);
    });
    return () => clearTimeout(timer);
  }, []);

  useEffect(() => {
    if (!mayDecide || step === 'signature') return;
    // A driver's home opens it again.
    if (step.isHome && !hasDriversHome(account.user?.role)) abandonOpenCheck();
    open(step.to);
  }, [mayDecide, step, account]);

  // Back, or a logout that fails, closes the signature without one: it comes back, so that nobody is left with a bare spinner.
  async function closeSignature() {
    setIsSignatureClosed(true);
    await Promise.resolve();
    await logoutSettled();
    setIsSignatureClosed(false);
  }

  return (
    <View style={[styles.page, isDark && styles.dark]}>
      <ActivityIndicator
        size="large"
        color={isDark ? colors.white : colors.primary}
        accessibilityLabel="Loading"
      />
      {Signature && isFocused && (
        <Signature
          isVisible={mayDecide && step === 'signature' && !isSignatureClosed}
          setIsVisible={isVisible => !isVisible && void closeSignature()}
          onComplete={refreshAccount}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.white },
  dark: { backgroundColor: colors.darkModeBg },
});
