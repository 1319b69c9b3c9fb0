import { StyleSheet, View } from 'react-native';

import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { ThemedText } from '@/components/text/ThemedText';

/** Stands in for a page that isn't built yet. */
export const ComingSoonScreen = () => (
  <HeaderWithTitleLayout title="Accident Reporting">
    <View style={styles.page}>
      <ThemedText fontSize="heading">Coming Soon...</ThemedText>
    </View>
  </HeaderWithTitleLayout>
);

const styles = StyleSheet.create({ page: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
