import type { ImageProps } from 'react-native';
import { StyleSheet, View } from 'react-native';

import { BaseImage } from '@/components/atoms/BaseImage';
import { ThemedText } from '@/components/atoms/ThemedText';
import { colors, heightRatio, widthRatio } from '@/theme';

type Props = {
  logo?: ImageProps['source'];
  address?: string;
  email?: string;
};

/** Whose report it is. */
export const CompanyPanel = ({ logo, address, email }: Props) => (
  <View style={styles.panel}>
    {logo && <BaseImage source={logo} height={10} width={20} />}
    <ThemedText color={colors.white} style={styles.text}>
      {[address, email].filter(Boolean).join('\n')}
    </ThemedText>
  </View>
);

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: widthRatio(4),
    minHeight: heightRatio(10),
    paddingHorizontal: widthRatio(4),
    backgroundColor: colors.primary,
  },
  text: { flex: 1 },
});
