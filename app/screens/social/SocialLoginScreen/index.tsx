import { useRef, useState } from 'react';
import { Image, ScrollView, StyleSheet, View, type TextInput } from 'react-native';

import { AboveKeyboard } from '@/components/layout/AboveKeyboard';
import { useSave } from '@/hooks/useSave';
import { navigate, socialScreens } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { socialRefusal, socialService } from '@/services/socialService';
import { leaveCommunity } from '@/store/community';
import { fonts, gap, heightRatio, widthRatio } from '@/theme';

import { socialImages } from '../assets/socialImages';
import { BaseInput } from '../look/BaseInput';
import { FleetLogo } from '../look/FleetLogo';
import { usePalette } from '../look/palette';
import { SocialButton } from '../look/SocialButton';
import { SocialLink } from '../look/SocialLink';
import { SocialText } from '../look/SocialText';
import { AccountPicker } from './AccountPicker';
import { useFleetSignup } from './useFleetSignup';

/** Signs a member in. After that, the dashboard opens by itself. */
export function SocialLoginScreen() {
  const { isDark, page, box, good } = usePalette();
  const [username, setUsername] = useState('');
  const [password, setPassword] = useState('');
  const passwordField = useRef<TextInput>(null);
  // Shared with the login, so that only one of the two runs at a time.
  const { isSaving, save } = useSave();
  const { open, picker } = useFleetSignup(save);
  const isPicking = isSaving && picker.busy !== undefined;
  const isSigningIn = isSaving && !isPicking;

  function signIn() {
    if (!username || !password) return showAlert('Error', 'Please enter your username and password.');
    void save({
      send: () => socialService.login({ username, password }),
      onSaved: () => undefined,
      onRefused: (refusal, { isHere }) => isHere && showAlert('Error', socialRefusal(refusal)),
    });
  }

  return (
    <AboveKeyboard style={{ backgroundColor: isDark ? page : box }}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Image source={socialImages.socialLoginImage} resizeMode="cover" style={styles.picture} />
        <SocialText accessibilityRole="header" color="accent" fontFamily={fonts.ltHeavy} fontSize={26}>
          Connect with Us!
        </SocialText>
        <View style={styles.form}>
          <SocialText>Email</SocialText>
          <BaseInput
            accessibilityLabel="Email"
            placeholder="Username or Email"
            autoCapitalize="none"
            autoCorrect={false}
            autoComplete="username"
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => passwordField.current?.focus()}
            value={username}
            onChangeText={setUsername}
          />
          <SocialText>Password</SocialText>
          <BaseInput
            ref={passwordField}
            isSecure
            accessibilityLabel="Password"
            placeholder="Password"
            autoComplete="current-password"
            returnKeyType="go"
            value={password}
            onChangeText={setPassword}
            onSubmitEditing={signIn}
          />
        </View>
        <SocialButton look="green" w={90} isLoading={isSigningIn} isDisabled={isPicking} onPress={signIn}>
          Login
        </SocialButton>
        <SocialText color="faded">or</SocialText>
        <SocialButton
          look="outlined"
          w={90}
          isDisabled={isSigningIn}
          isLoading={isPicking}
          leftIcon={!isPicking && <FleetLogo />}
          onPress={open}
          style={{ borderColor: good }}
        >
          Continue with Drovik
        </SocialButton>
        <SocialLink
          question="Don't have an account?"
          text="SIGN UP"
          onPress={() => navigate(socialScreens.signup)}
        />
        <SocialButton
          w={90}
          isDisabled={isSigningIn}
          leftIcon={<FleetLogo isOnColor />}
          onPress={leaveCommunity}
        >
          Drovik APP
        </SocialButton>
      </ScrollView>
      <AccountPicker {...picker} />
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', gap: gap.blocks, paddingBottom: heightRatio(3) },
  picture: { width: widthRatio(100), height: heightRatio(30) },
  form: { width: widthRatio(90), gap: gap.words },
});
