import { useState, type ComponentProps } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { lang } from '@/assets/lang';
import { AboveKeyboard } from '@/components/layout/AboveKeyboard';
import { EyeIcon, LockIcon, UserIcon } from '@/components/icons';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { RatioImage } from '@/components/media/RatioImage';
import { Availability } from '@/components/text/Availability';
import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { BackBtn } from '@/components/buttons/BackBtn';
import { BorderedTextInput } from '@/components/inputs/BorderedTextInput';
import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { useLookUp } from '@/hooks/useLookUp';
import { authService } from '@/services/authService';
import { colors, fonts, gap, heightRatio, thumb, widthRatio } from '@/theme';
import { startsWithNumbersOrSpecialChars } from '@/utils/texts';

import { emptyForm, errorsOf, isComplete, type SignupForm } from './rules';
import { useSignup } from './useSignup';

const codeLength = 6;
const longestUsername = 25;
const typingPauseMs = 500;

/** Makes a driver's account, for which they need their company's code. */
export function SignupScreen() {
  const [companyCode, setCompanyCode] = useState('');
  const [username, setUsername] = useState('');
  const [form, setForm] = useState(emptyForm);
  const [isHidden, setIsHidden] = useState(true);
  const [wasSubmitted, setWasSubmitted] = useState(false);
  const { isSubmitting, signUp } = useSignup();

  const company = useLookUp({
    text: companyCode,
    isAsked: companyCode.length === codeLength,
    ask: authService.signupGetCompanyName,
  });
  const name = useLookUp({
    text: username,
    isAsked: username !== '',
    ask: authService.checkUsernameExists,
    delayMs: typingPauseMs,
  });
  const companyName = company.answer?.data?.company_name ?? '';
  const isConfirmed = company.answer?.status === 200 && companyName !== '';
  const isAvailable = name.hasFailed ? undefined : name.answer?.status === 200;
  const errors = errorsOf(form);

  const changeUsername = (text: string) => {
    if (text === '' || !startsWithNumbersOrSpecialChars(text)) setUsername(text);
  };

  function submit() {
    setWasSubmitted(true);
    void signUp(form, companyCode, username);
  }

  const eye = (
    <Touchable
      accessibilityLabel={isHidden ? 'Show passwords' : 'Hide passwords'}
      style={styles.eye}
      onPress={() => setIsHidden(hidden => !hidden)}
    >
      <EyeIcon width={6} height={6} isSecure={isHidden} />
    </Touchable>
  );

  /** The properties that the fields below the company code share. */
  const field = (key: keyof SignupForm) => ({
    value: form[key],
    onChange: (text: string) => setForm(held => ({ ...held, [key]: text })),
    isDisabled: !isConfirmed,
    bgColor: isConfirmed ? colors.white : colors.gray,
    error: errors[key],
    isError: wasSubmitted && Boolean(errors[key]),
  });

  return (
    <AboveKeyboard style={styles.page}>
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <BackBtn alignSelf="flex-start" />
        <RatioImage source={images.logo} w={44} h={20} resizeMode="contain" accessibilityLabel="Drovik" />
        <ThemedText
          accessibilityRole="header"
          fontFamily={fonts.ltbold}
          fontSize="banner"
          color={colors.primary}
        >
          Create Your Account
        </ThemedText>
        <ThemedText color={colors.textGrey} textAlign="center">
          {'Fill out the form below to create\nyour account'}
        </ThemedText>

        <Field
          placeholder="Use Your Company Code"
          leftElement={<UserIcon width={4.5} height={4.5} />}
          rightElement={company.isRunning && <ActivityIndicator color={colors.primary} />}
          leftBorder
          maxLength={codeLength}
          value={companyCode}
          onChange={setCompanyCode}
          error={company.answer && !isConfirmed ? 'No company has this code' : undefined}
        />
        {company.hasFailed && (
          <LoadFailure isLine title="This code could not be checked" onRefresh={company.retry} />
        )}
        <Field placeholder="Company Name" value={companyName} isDisabled bgColor={colors.gray} />
        <Field
          placeholder="Username"
          autoComplete="username-new"
          leftElement={<UserIcon width={4.5} height={4.5} />}
          rightElement={
            username !== '' && <Availability isChecking={name.isRunning} isAvailable={isAvailable} />
          }
          leftBorder
          maxLength={longestUsername}
          value={username}
          onChange={changeUsername}
        />
        {name.hasFailed && (
          <LoadFailure isLine title="This username could not be checked" onRefresh={name.retry} />
        )}

        <Field {...field('first_name')} placeholder="First Name" autoComplete="given-name" />
        <Field {...field('last_name')} placeholder="Last Name" autoComplete="family-name" />
        <Field
          {...field('email')}
          placeholder="Enter Email"
          autoComplete="email"
          keyboardType="email-address"
        />
        <Field
          {...field('password')}
          placeholder={lang.pages.login.password}
          autoComplete="new-password"
          leftElement={<LockIcon width={4.5} height={4.5} />}
          rightElement={eye}
          isSecure={isHidden}
        />
        <Field
          {...field('confirm_password')}
          placeholder="Confirm Password"
          autoComplete="new-password"
          leftElement={<LockIcon width={4.5} height={4.5} />}
          rightElement={eye}
          isSecure={isHidden}
        />

        <View style={styles.foot}>
          <ButtonWidget
            w={90}
            fontSize="lead"
            fontFamily={fonts.ltHeavy}
            isDisabled={!isConfirmed || !isAvailable || !isComplete(form)}
            isLoading={isSubmitting}
            onPress={submit}
          >
            Sign up
          </ButtonWidget>
        </View>
      </ScrollView>
    </AboveKeyboard>
  );
}

/** A field without a label: its placeholder is the only name, and so as dark as a label. */
const Field = (props: ComponentProps<typeof BorderedTextInput>) => (
  <BorderedTextInput autoCorrect={false} {...props} />
);

const styles = StyleSheet.create({
  page: { backgroundColor: colors.white },
  content: { alignItems: 'center', gap: gap.rows, padding: widthRatio(5) },
  eye: { alignItems: 'center', justifyContent: 'center', minWidth: thumb, minHeight: thumb },
  foot: { paddingVertical: heightRatio(2) },
});
