import Feather from '@expo/vector-icons/Feather';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { ScrollingPage } from '@/components/layout/ScrollingPage';
import { RatioImage } from '@/components/media/RatioImage';
import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { appConstants } from '@/constants/appConstants';
import { goToUrl } from '@/platform/links';
import { checkStoreVersion } from '@/platform/storeVersion';
import { colors, fonts, heightRatio, spacing, thumb, widthRatio } from '@/theme';

import { reachable, type SidebarMenuSection } from '../menuRecords';
import { MenuDropdowner } from './MenuDropdowner';
import { ProfileImageWithChanger } from './ProfileImageWithChanger';

/** The frame of all side menus: the user at the top, the entries, and the app's version. */
export const DrawerShell = ({ sections }: { sections: SidebarMenuSection[] }) => (
  <View style={styles.drawer}>
    {/* The head scrolls with the entries: otherwise only four of them would fit on a small phone. */}
    <ScrollingPage showsVerticalScrollIndicator={false}>
      <ProfileImageWithChanger />
      <View style={styles.list}>
        {sections.map(({ heading, menu }, index) => (
          <MenuSection key={index} heading={heading} menu={reachable(menu)} />
        ))}
        <VersionLine />
      </View>
    </ScrollingPage>
    <View style={styles.foot}>
      <RatioImage source={images.dvsa} w={25} h={9} resizeMode="contain" />
    </View>
  </View>
);

const MenuSection = ({ heading, menu }: SidebarMenuSection) =>
  menu.length > 0 && (
    <>
      {heading && (
        <ThemedText
          accessibilityRole="header"
          fontFamily={fonts.ltbold}
          color={colors.textGrey}
          style={styles.heading}
        >
          {heading}
        </ThemedText>
      )}
      {menu.map(item => (
        <MenuDropdowner key={item.title} menuItem={item} />
      ))}
    </>
  );

/** The app's version, or a button for a newer one. */
function VersionLine() {
  const [storeLink, setStoreLink] = useState<string>();
  useEffect(() => {
    void checkStoreVersion().then(
      version => version?.currentVersion && setStoreLink(version.isNeeded ? version.storeUrl : undefined),
    );
  }, []);

  const text = { fontFamily: fonts.ltpro, fontSize: 11 };
  if (storeLink === undefined) {
    return (
      <ThemedText {...text} style={styles.version}>
        Version {appConstants.version}
      </ThemedText>
    );
  }
  return (
    <Touchable onPress={() => goToUrl(storeLink)} style={styles.update}>
      <ThemedText {...text}>Update Available</ThemedText>
      <Feather name="download" size={14} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  drawer: { flex: 1, backgroundColor: colors.white },
  list: { alignItems: 'center', gap: heightRatio(1), paddingVertical: heightRatio(1.5) },
  heading: { alignSelf: 'flex-start', marginLeft: widthRatio(3.5), marginTop: heightRatio(1) },
  version: { marginTop: spacing(2) },
  update: { flexDirection: 'row', alignItems: 'center', gap: spacing(1), minHeight: thumb },
  foot: {
    alignItems: 'center',
    paddingVertical: heightRatio(1),
    backgroundColor: colors.lightGreen,
  },
});
