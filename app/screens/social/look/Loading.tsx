import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { gap, heightRatio } from '@/theme';

import { usePalette } from './palette';
import { SocialText } from './SocialText';

/** Stands where something is being loaded. */
export const Loading = ({ text }: { text?: string }) => (
  <View style={styles.box}>
    <ActivityIndicator size="large" color={usePalette().accent} accessibilityLabel={text ?? 'Loading'} />
    {text && <SocialText color="faded">{text}</SocialText>}
  </View>
);

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: gap.parts, paddingVertical: heightRatio(15) },
});
