import { ImageBackground, ScrollView, StyleSheet } from 'react-native';

import { images } from '@/assets/images';
import { sidebarIcons as icons } from '@/assets/sidebarIcons';
import { ThemedText } from '@/components/text/ThemedText';
import { screens } from '@/navigation';
import { colors, fonts, heightRatio, widthRatio } from '@/theme';

import { useTodayInWords } from '../useTodayInWords';
import { DashboardWelcomeModal } from '../DashboardWelcomeModal';
import { FeatureGrid, type DashboardTile } from '../FeatureGrid';
import { HomeHeader } from '../HomeHeader';

const tiles: DashboardTile[] = [
  { text: 'Customers', icon: icons.customer, route: screens.clients },
  { text: 'Signatories', icon: icons.signatories, route: screens.signatories },
  { text: 'Vehicles', icon: images.allDrivers.vehicles, route: screens.vehiclesListingNew },
  { text: 'Trailers', icon: icons.trailer, route: screens.trailersListingNew },
  { text: 'Drivers', icon: icons.driver, route: screens.drivers.allDriversNew },
  { text: 'Add Tracker', icon: icons.addTracker, route: screens.vehcileDevices.allVehicles },
];

/** The home of installers. */
export const InstallerDashboard = () => (
  <ImageBackground
    source={images.dashboard.driverDashboardBg}
    resizeMode="cover"
    style={styles.page}
    imageStyle={styles.picture}
  >
    <HomeHeader isOverPicture isHideAlerts />
    <ThemedText color={colors.darkCharcol} fontFamily={fonts.ltHeavy} fontSize={22} style={styles.date}>
      {useTodayInWords('short')}
    </ThemedText>
    <DashboardWelcomeModal />
    <ScrollView style={styles.panel} contentContainerStyle={styles.tiles}>
      <FeatureGrid tiles={tiles} />
    </ScrollView>
  </ImageBackground>
);

const radius = widthRatio(6);

const styles = StyleSheet.create({
  page: { flex: 1 },
  // Otherwise a browser draws the picture in its own size.
  picture: { width: '100%', height: '100%' },
  date: { marginLeft: widthRatio(4), marginVertical: heightRatio(1) },
  panel: {
    marginTop: heightRatio(8),
    borderTopLeftRadius: radius,
    borderTopRightRadius: radius,
    backgroundColor: colors.gray,
  },
  tiles: { paddingVertical: heightRatio(3) },
});
