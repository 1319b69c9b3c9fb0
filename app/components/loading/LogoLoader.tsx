import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { colors, heightRatio, widthRatio } from '@/theme';

/** Covers a screen below its header while it works. */
export const LogoLoader = () => (
  <View style={styles.cover}>
    <View style={styles.card}>
      <ActivityIndicator accessibilityLabel="Loading" size="large" color={colors.primary} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  cover: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: '92%',
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  card: {
    padding: widthRatio(3),
    marginBottom: heightRatio(10),
    borderRadius: widthRatio(3),
    backgroundColor: 'rgba(0,0,0,0.05)',
  },
});
