import { Image, StyleSheet, View } from 'react-native';

import { sidebarIcons } from '@/assets/sidebarIcons';
import { Touchable } from '@/components/buttons/Touchable';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { ThemedText } from '@/components/text/ThemedText';
import { navigate, screens } from '@/navigation';
import { colors, fonts, gap, heightRatio, radius, shadows, widthRatio } from '@/theme';

const tiles = [
  { title: 'To Read', icon: sidebarIcons.toRead, route: screens.tbtDocuments.toReadTbtReport },
  { title: 'Archive', icon: sidebarIcons.toArchive, route: screens.tbtDocuments.archiveTbtReport },
] as const;

/** Lets a driver choose between toolbox talks to read and signed ones. */
export const TrainingDocumentSelection = () => (
  <HeaderWithTitleLayout title="Training Documents">
    <View style={styles.page}>
      {tiles.map(({ title, icon, route }) => (
        <Touchable key={title} onPress={() => navigate(route)} style={styles.tile}>
          <Image source={icon} resizeMode="contain" tintColor={colors.white} style={styles.icon} />
          <ThemedText color={colors.white} fontFamily={fonts.ltHeavy} fontSize="banner">
            {title}
          </ThemedText>
        </Touchable>
      ))}
    </View>
  </HeaderWithTitleLayout>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: heightRatio(3) },
  tile: {
    ...shadows[3],
    alignItems: 'center',
    justifyContent: 'center',
    gap: gap.rows,
    width: widthRatio(70),
    height: heightRatio(24),
    borderRadius: radius.panel,
    backgroundColor: colors.primary,
  },
  icon: { width: widthRatio(18), height: widthRatio(18) },
});
