import { useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { AboveKeyboard } from '@/components/layout/AboveKeyboard';
import { RatioImage } from '@/components/media/RatioImage';
import { useSave } from '@/hooks/useSave';
import { showAlert } from '@/platform/dialogs';
import { socialRefusal, socialService } from '@/services/socialService';
import { leaveCommunity } from '@/store/community';
import { colors, fonts, heightRatio, widthRatio } from '@/theme';

import { socialImages } from '../assets/socialImages';
import { BaseInput } from '../look/BaseInput';
import { SocialButton } from '../look/SocialButton';
import { SocialText } from '../look/SocialText';
import { usePalette } from '../look/palette';

/** Signs a member in. The dashboard comes by itself once somebody is. */
export function SocialLoginScreen() {
  const { isDark, page, box } = usePalette();
  const [username, setUsername] = useState('');
  const [password, setPassword] = useState('');
  const { isSaving: isSigningIn, save } = useSave();

  function signIn() {
    if (!username || !password) return showAlert('Error', 'Please enter your username and password.');
    void save({
      send: () => socialService.login({ username, password }),
      onSaved: () => undefined,
      onRefused: (refusal, isHere) => isHere && showAlert('Error', socialRefusal(refusal)),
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
            value={username}
            onChangeText={setUsername}
          />
          <SocialText>Password</SocialText>
          <BaseInput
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
        <SocialButton look="green" w={90} isLoading={isSigningIn} onPress={signIn}>
          Login
        </SocialButton>
        <SocialButton
          w={90}
          isDisabled={isSigningIn}
          leftIcon={
            <RatioImage source={images.logo} w={8} h={6} resizeMode="contain" tintColor={colors.white} />
          }
          onPress={leaveCommunity}
        >
          Drovik APP
        </SocialButton>
      </ScrollView>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', gap: heightRatio(2), paddingBottom: heightRatio(3) },
  picture: { width: widthRatio(100), height: heightRatio(30) },
  form: { width: widthRatio(90), gap: 8 },
});
