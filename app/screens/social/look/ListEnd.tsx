import { StyleSheet } from 'react-native';

import { SocialText } from './SocialText';

/** Stands below a list and says that there is no more. */
export const ListEnd = ({ text }: { text: string }) => (
  <SocialText color="faded" textAlign="center" style={styles.end}>
    {text}
  </SocialText>
);

const styles = StyleSheet.create({ end: { padding: 20, fontStyle: 'italic' } });
