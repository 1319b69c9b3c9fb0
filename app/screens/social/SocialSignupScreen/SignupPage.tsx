import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { goBack } from '@/navigation';
import { fonts, globalStyles, heightRatio, thumb, widthRatio } from '@/theme';

import { usePalette } from '../look/palette';
import { SocialPage } from '../look/SocialPage';
import { SocialText } from '../look/SocialText';

type Props = PropsWithChildren<{ title: string; line: string }>;

/** One step of the sign-up: the way back, a title, and its fields. */
export function SignupPage({ title, line, children }: Props) {
  const { box, text } = usePalette();
  return (
    <SocialPage header={null}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <VectorIconBtn
          name="arrow-back"
          iconType="Ionicons"
          size={6}
          color={text}
          bg={box}
          onPress={goBack}
          style={styles.back}
        />
        <SocialText accessibilityRole="header" fontFamily={fonts.ltHeavy} fontSize={26}>
          {title}
        </SocialText>
        <SocialText color="faded" style={styles.line}>
          {line}
        </SocialText>
        {children}
      </ScrollView>
    </SocialPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: heightRatio(1), padding: widthRatio(5) },
  back: { ...globalStyles.iconButton, borderRadius: thumb / 2 },
  line: { marginBottom: heightRatio(1) },
});
