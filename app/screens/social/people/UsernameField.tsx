import { StyleSheet, View } from 'react-native';

import { gap } from '@/theme';

import { BaseInput, type BaseInputProps } from '../look/BaseInput';
import type { ColorName } from '../look/palette';
import { SocialButton } from '../look/SocialButton';
import { SocialIcon } from '../look/SocialIcon';
import { SocialText } from '../look/SocialText';
import type { useFreeUsername } from './useFreeUsername';

type Props = ReturnType<typeof useFreeUsername> &
  Pick<BaseInputProps, 'placeholder' | 'maxLength' | 'autoFocus'> & {
    /** How to say that the name is free. */
    free: Pick<StatusProps, 'icon' | 'text'>;
  };

/** The field for a new user name, which says below whether it is free. */
export function UsernameField({
  text,
  change,
  isChecking,
  isFree,
  message,
  hasFailed,
  retry,
  free,
  ...field
}: Props) {
  return (
    <View style={styles.field}>
      <BaseInput
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="username-new"
        {...field}
        value={text}
        onChangeText={change}
        isError={message !== undefined}
      />
      {isChecking && <Status icon="hourglass-outline" color="faded" text="Checking availability..." />}
      {isFree && <Status {...free} color="good" />}
      {message && <Status icon="close-circle" color="danger" text={message} />}
      {hasFailed && (
        <>
          <Status icon="cloud-offline-outline" color="faded" text="The username could not be checked" />
          <SocialButton look="outlined" onPress={retry}>
            Try again
          </SocialButton>
        </>
      )}
    </View>
  );
}

type StatusProps = { icon?: string; color: ColorName; text: string };

const Status = ({ icon, color, text }: StatusProps) => (
  <View accessibilityLiveRegion="polite" style={styles.status}>
    {icon && <SocialIcon name={icon} size={4.5} color={color} />}
    <SocialText color={color} fontSize="body" style={styles.text}>
      {text}
    </SocialText>
  </View>
);

const styles = StyleSheet.create({
  field: { gap: gap.words },
  status: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flex: 1 },
});
