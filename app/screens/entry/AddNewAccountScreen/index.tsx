import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BackBtn } from '@/components/buttons/BackBtn';
import { GeneralModalWithOkButton } from '@/components/dialogs/GeneralModalWithOkButton';
import { screens } from '@/navigation';
import { widthRatio } from '@/theme';

import { LoginForm } from '../LoginForm';

/** Signs in one more account beside the others. */
export function AddNewAccountScreen() {
  const [isKnown, setIsKnown] = useState(false);
  return (
    <>
      <LoginForm
        header={
          <View style={styles.back}>
            <BackBtn />
          </View>
        }
        signupRoute={screens.inAppSignUp}
        offlineText="Network Unavailable"
        onKnownAccount={() => setIsKnown(true)}
      />
      <GeneralModalWithOkButton
        isVisible={isKnown}
        setIsVisible={setIsKnown}
        title="Account Already Exists"
        description={"You've already added this\naccount"}
      />
    </>
  );
}

const styles = StyleSheet.create({ back: { position: 'absolute', top: widthRatio(4), left: widthRatio(5) } });
