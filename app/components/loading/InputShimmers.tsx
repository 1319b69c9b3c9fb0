import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { heightRatio, widthRatio } from '@/theme';

/** Grey fields in the place of a form that is on its way. */
export const InputShimmers = ({ count = 8 }: { count?: number }) => (
  <View aria-hidden style={styles.form}>
    {Array.from({ length: count }, (_, index) => (
      <LinearGradient
        key={index}
        colors={['rgba(255,255,255,0.1)', 'rgba(0,0,0,0.2)']}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={styles.field}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  form: { alignItems: 'center', gap: heightRatio(2) },
  field: { width: widthRatio(90), height: heightRatio(5), borderRadius: widthRatio(3) },
});
