import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { PlatformPressable } from '@react-navigation/elements';
import { useNavigationState } from '@react-navigation/native';
import type { ComponentProps, ReactElement } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { screenLayout } from '@/components/routes/screenLayout';
import { navigate, socialScreens } from '@/navigation';
import { colors } from '@/theme';

import { HomeFeedScreen } from '../HomeFeedScreen';
import { usePalette } from '../look/palette';
import { SocialIcon } from '../look/SocialIcon';
import { NotificationActivityScreen } from '../NotificationActivityScreen';
import { useActing } from '../people/useActing';
import { ProfilePage } from '../ProfilePage';
import { SavedPostsScreen } from '../SavedPostsScreen';
import { SearchScreen } from '../SearchScreen';

const Tabs = createBottomTabNavigator();

const OwnProfile = () => <ProfilePage isTab route={{ params: { user_id: useActing().id } }} />;

/** Stands in for the composer: its tab opens a screen of its own. */
const NoScreen = () => null;

const tabs = [
  { name: 'Home', label: 'Home', icon: 'home', screen: HomeFeedScreen },
  { name: 'Search', label: 'Search', icon: 'search', screen: SearchScreen },
  { name: 'Create', label: 'Create', icon: 'add-circle', screen: NoScreen },
  { name: 'Activity', label: 'Saved', icon: 'bookmark', screen: SavedPostsScreen },
  { name: 'ProfileHeart', label: 'Notifications', icon: 'heart', screen: NotificationActivityScreen },
  { name: 'Profile', label: 'Profile', icon: 'person', screen: OwnProfile },
];

const openComposer = {
  tabPress(event: { preventDefault: () => void }) {
    event.preventDefault();
    navigate(socialScreens.createPost);
  },
};

const TabButton = ({ style, ...button }: ComponentProps<typeof PlatformPressable>) => (
  <PlatformPressable {...button} style={[style, styles.button]} />
);

/** A browser also draws hidden tabs, and only covers them: their windows must not open. */
function TabScene({ name, children }: { name: string; children: ReactElement }) {
  const isShown = useNavigationState(({ routes, index }) => routes[index].name === name);
  return (
    <View style={[styles.scene, Platform.OS === 'web' && !isShown && styles.hidden]}>
      {screenLayout({ children })}
    </View>
  );
}

/** The home of the drivers' network. */
export function SocialDashboard() {
  const { isDark, page, line, faded } = usePalette();
  return (
    <Tabs.Navigator
      screenLayout={({ route, children }) => <TabScene name={route.name}>{children}</TabScene>}
      // The frame around the app already leaves room for the system's bar.
      safeAreaInsets={noInsets}
      screenOptions={{
        headerShown: false,
        sceneStyle: { backgroundColor: page },
        tabBarShowLabel: false,
        tabBarActiveTintColor: isDark ? colors.white : colors.primary,
        tabBarInactiveTintColor: faded,
        tabBarStyle: [styles.bar, { backgroundColor: page, borderTopColor: line }],
        tabBarButton: TabButton,
      }}
    >
      {tabs.map(({ name, label, icon, screen }) => (
        <Tabs.Screen
          key={name}
          name={name}
          component={screen}
          listeners={screen === NoScreen ? openComposer : undefined}
          options={{
            tabBarAccessibilityLabel: label,
            tabBarIcon: ({ focused, color }) => (
              <SocialIcon name={focused ? icon : `${icon}-outline`} size={6.5} tint={color} />
            ),
          }}
        />
      ))}
    </Tabs.Navigator>
  );
}

const noInsets = { top: 0, right: 0, bottom: 0, left: 0 };

const styles = StyleSheet.create({
  bar: { height: 60, borderTopWidth: 1, elevation: 0 },
  button: { justifyContent: 'center' },
  scene: { flex: 1 },
  hidden: { display: 'none' },
});
