import { ScrollView, StyleSheet, View } from 'react-native';

import { useDarkMode } from '@/hooks/useDarkMode';
import { navigate, resetTo, screens, socialScreens } from '@/navigation';
import { PressCover } from '@/platform/PressCover';
import { isSet, type SocialAuth } from '@/records/social';
import { leaveCommunity } from '@/store/community';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setActiveProfile } from '@/store/slices/socialSlice';
import { colors, gap, radius, widthRatio } from '@/theme';

import { FleetLogo } from '../look/FleetLogo';
import { usePalette } from '../look/palette';
import { SocialIcon } from '../look/SocialIcon';
import { SocialPage } from '../look/SocialPage';
import { SocialText } from '../look/SocialText';
import { Avatar } from '../people/Avatar';
import { openProfile } from '../people/openProfile';
import { pictureOf } from '../people/pictureOf';
import { useActing } from '../people/useActing';
import { Disc, MenuRow } from './MenuRow';
import { signOut } from './signOut';

/** The network's menu: who is signed in, and whatever concerns no single post. */
export function SocialMenuScreen() {
  const { page, card, box } = usePalette();
  const { darkMode, toggleDarkMode } = useDarkMode();
  const acting = useActing();
  const own = useAppSelector(state => state.social.loggedInAuth);
  const isPage = isSet(acting.is_page);

  return (
    <SocialPage title="Menu">
      <ScrollView style={{ backgroundColor: darkMode ? page : box }} contentContainerStyle={styles.content}>
        <View style={[styles.section, { backgroundColor: card }]}>
          <MenuRow
            isLast
            picture={<Avatar picture={pictureOf(acting)} size={56} />}
            label={acting.full_name}
            line="View Profile"
            onPress={() => openProfile(acting)}
          />
        </View>
        <View style={[styles.section, { backgroundColor: card }]}>
          {isPage && own && <SwitchBackRow own={own} />}
          <MenuRow
            picture={
              <Disc color={colors.primary}>
                <FleetLogo isOnColor />
              </Disc>
            }
            label="Drovik"
            onPress={leaveCommunity}
          />
          {!isPage && (
            <MenuRow
              picture={<IconDisc name="document-text" color={colors.primary} />}
              label="Pages"
              onPress={() => navigate(socialScreens.socialAllPages)}
            />
          )}
          <MenuRow
            picture={<IconDisc name="briefcase" color={colors.lightGreen} />}
            label="Jobs"
            onPress={() => navigate(socialScreens.socialAllJobs)}
          />
          <View>
            <MenuRow
              picture={<IconDisc name={darkMode ? 'moon' : 'sunny'} color={colors.primary} />}
              label={darkMode ? 'Light Mode' : 'Dark Mode'}
              onPress={toggleDarkMode}
            />
            {/* The second press of a glove would bring the old mode back. */}
            <PressCover key={String(darkMode)} />
          </View>
          <MenuRow
            isLast
            isDanger
            picture={<IconDisc name="log-out-outline" color={colors.red3} />}
            label="Sign Out"
            onPress={() => void signOut()}
          />
        </View>
      </ScrollView>
    </SocialPage>
  );
}

const IconDisc = ({ name, color }: { name: string; color: string }) => (
  <Disc color={color}>
    <SocialIcon name={name} tint={colors.white} />
  </Disc>
);

/** Lets a page's owner act as themselves again. */
function SwitchBackRow({ own }: { own: SocialAuth }) {
  const { isDark } = usePalette();
  const dispatch = useAppDispatch();

  function switchBack() {
    dispatch(setActiveProfile(own));
    resetTo(screens.loader, socialScreens.dashboard);
  }

  return (
    <MenuRow
      picture={<Avatar picture={pictureOf(own.user)} size={40} />}
      label={own.user?.full_name}
      ground={isDark ? '#2B3A5E' : '#E3EAF8'}
      right={
        <View style={styles.switch}>
          <SocialText color="accent" fontSize="small">
            Switch back
          </SocialText>
          <SocialIcon name="sync" color="accent" />
        </View>
      }
      onPress={switchBack}
    />
  );
}

const styles = StyleSheet.create({
  content: { gap: gap.blocks, padding: widthRatio(4) },
  section: { borderRadius: radius.card, overflow: 'hidden' },
  switch: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
