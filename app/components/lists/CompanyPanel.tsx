import type { PropsWithChildren } from 'react';
import type { ImageProps } from 'react-native';
import { StyleSheet, View } from 'react-native';

import { BaseImage } from '@/components/media/BaseImage';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, heightRatio, spacing, widthRatio } from '@/theme';

type Props = PropsWithChildren<{
  logo?: ImageProps['source'];
  address?: string;
  email?: string;
}>;

/** The company that a report belongs to. Children replace its address and e-mail. */
export const CompanyPanel = ({ logo, address, email, children }: Props) => (
  <View style={styles.panel}>
    {logo && <BaseImage source={logo} height={10} width={20} />}
    <View style={styles.text}>
      {children ?? (
        <ThemedText color={colors.white}>{[address, email].filter(Boolean).join('\n')}</ThemedText>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: widthRatio(4),
    minHeight: heightRatio(10),
    paddingHorizontal: widthRatio(4),
    paddingVertical: spacing(2),
    backgroundColor: colors.primary,
  },
  text: { flex: 1, gap: 2 },
});
