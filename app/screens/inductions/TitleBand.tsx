import { StyleSheet, View } from 'react-native';

import { CardHeading } from '@/components/text/CardHeading';
import { colors, spacing, widthRatio } from '@/theme';

/** The title above a document. */
export const TitleBand = ({ title }: { title?: string }) => (
  <View style={styles.band}>
    <CardHeading>{title}</CardHeading>
  </View>
);

const styles = StyleSheet.create({
  band: {
    alignItems: 'center',
    width: '100%',
    paddingVertical: spacing(3),
    paddingHorizontal: widthRatio(5),
    backgroundColor: colors.lightGrey,
  },
});
