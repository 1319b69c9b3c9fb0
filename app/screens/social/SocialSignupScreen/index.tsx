import { useEffect, useEffectEvent, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { useLookUp } from '@/hooks/useLookUp';
import { useOwnRoute } from '@/hooks/useOwnRoute';
import { useRecordForm } from '@/hooks/useRecordForm';
import { navigate, socialScreens } from '@/navigation';
import { socialService } from '@/services/socialService';
import { leaveCommunity } from '@/store/community';
import { heightRatio, widthRatio } from '@/theme';

import { socialImages } from '../assets/socialImages';
import { BaseInput, type BaseInputProps } from '../look/BaseInput';
import { FleetLogo } from '../look/FleetLogo';
import { usePalette } from '../look/palette';
import { SocialButton } from '../look/SocialButton';
import { SocialLink } from '../look/SocialLink';
import { SocialText } from '../look/SocialText';
import { cleanEmail, cleanName, mostLetters, normalName, rules, type Person } from './rules';
import { SignupPage } from './SignupPage';

const nobody: Person = { full_name: '', email: '', password: '', confirm_password: '' };

type Field = BaseInputProps & { name: keyof Person; label: string; clean?: (typed: string) => string };

/** For a new password that the user has to remember: it can be neither filled in nor pasted. */
const newPassword = {
  isSecure: true,
  autoComplete: 'new-password',
  contextMenuHidden: true,
  selectTextOnFocus: false,
} as const;

const fields: Field[] = [
  { name: 'full_name', label: 'Full Name', clean: cleanName, autoComplete: 'name', autoCapitalize: 'words' },
  {
    name: 'email',
    label: 'Email',
    clean: cleanEmail,
    autoComplete: 'email',
    keyboardType: 'email-address',
    autoCapitalize: 'none',
  },
  { name: 'password', label: 'Password', ...newPassword },
  { name: 'confirm_password', label: 'Confirm Password', ...newPassword },
];
const allNames = fields.map(({ name }) => name);

const isAvailable = (email: string) => socialService.checkUsernameEmailAvailability({ email });

/** The first step of the sign-up: name, e-mail address and password. The second one makes the account. */
export function SocialSignupScreen() {
  const { isDark } = usePalette();
  const own = useOwnRoute();
  const { values, broken, isChanged, change } = useRecordForm(nobody, rules);
  // The fields that the user has left: only these show their errors.
  const [left, setLeft] = useState<(keyof Person)[]>([]);
  /** The values at the press of "Next". It goes on once the address is checked, unless they have changed. */
  const [submitted, setSubmitted] = useState<{ values: Person }>();
  const { email } = values;
  const { answer, isPending } = useLookUp({
    text: email,
    isAsked: email !== '' && !broken.some(({ field }) => field === 'email'),
    ask: isAvailable,
    delayMs: 500,
  });
  // A failed check says nothing about the address.
  const isTaken = answer?.isAvailable === false;

  const isGoingOn = submitted?.values === values && isPending;

  const errorOf = (name: keyof Person) =>
    broken.find(({ field }) => field === name)?.message ??
    (name === 'email' && isTaken ? 'Email is already taken' : undefined);

  const goOn = useEffectEvent(() => {
    if (submitted?.values !== values || isTaken || !own.isFocused()) return;
    // In the order in which the second step sends them.
    const form = {
      full_name: normalName(values.full_name),
      username: '',
      email,
      password: values.password,
      confirm_password: values.confirm_password,
      description: '',
      dob: '',
      phone: '',
      country: '',
    };
    navigate(socialScreens.signup2, { form });
  });
  useEffect(() => {
    if (submitted && !isPending) goOn();
  }, [submitted, isPending]);

  function submit() {
    setLeft(allNames);
    if (broken.length === 0) setSubmitted({ values });
  }

  return (
    <SignupPage title="Hey, Hello 👋" line="Enter your credentials to access your account">
      <Image source={socialImages.signupTopCorner} style={styles.corner} />
      {fields.map(({ name, label, clean = typed => typed, ...field }) => (
        <View key={name} style={styles.field}>
          <SocialText>{label}</SocialText>
          <BaseInput
            accessibilityLabel={label}
            placeholder={label}
            autoCorrect={false}
            maxLength={mostLetters[name]}
            {...field}
            value={values[name]}
            onChangeText={typed => change({ [name]: clean(typed) })}
            onBlur={() => setLeft(held => [...held, name])}
            error={left.includes(name) ? errorOf(name) : undefined}
          />
        </View>
      ))}
      <SocialButton
        look={isDark ? 'filled' : 'green'}
        isDisabled={isChanged && (broken.length > 0 || isTaken)}
        isLoading={isGoingOn}
        onPress={submit}
        style={styles.create}
      >
        Create Account
      </SocialButton>
      <SocialText color="faded" textAlign="center">
        or continue with
      </SocialText>
      <SocialButton look="outlined" isDisabled={isGoingOn} leftIcon={<FleetLogo />} onPress={leaveCommunity}>
        Drovik
      </SocialButton>
      <SocialLink
        question="Already have an account?"
        text="SIGN IN"
        onPress={() => navigate(socialScreens.login)}
      />
    </SignupPage>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: widthRatio(5), right: widthRatio(5), width: 48, height: 48 },
  field: { gap: 6 },
  create: { marginTop: heightRatio(1) },
});
