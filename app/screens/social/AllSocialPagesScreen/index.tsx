import { StyleSheet, View } from 'react-native';

import { useOnReturn } from '@/hooks/useOnReturn';
import { usePagedList } from '@/hooks/usePagedList';
import { navigate, socialScreens } from '@/navigation';
import { sameId } from '@/records/common';
import { isSet, type SocialPage as Page } from '@/records/social';
import { socialService } from '@/services/socialService';
import { useAppSelector } from '@/store/hooks';
import { spacing, widthRatio } from '@/theme';

import { Loading } from '../look/Loading';
import { Note } from '../look/Note';
import { SocialButton } from '../look/SocialButton';
import { SocialList } from '../look/SocialList';
import { SocialPage } from '../look/SocialPage';
import { SocialText } from '../look/SocialText';
import { PersonRow } from '../people/PersonRow';
import { useActing } from '../people/useActing';
import { usePageSwitch } from './usePageSwitch';

/** The back end doesn't say whether there are further pages: a full one may have another behind it. */
const pageLength = 10;

const createPage = () => navigate(socialScreens.socialCreatePage);

/** The pages that the person runs. They can act as each of them. */
export function AllSocialPagesScreen() {
  const ownId = useAppSelector(state => state.social.loggedInAuth?.user?.id) ?? '';
  const isPage = isSet(useActing().is_page);
  const list = usePagedList<Page>({
    async load(page) {
      const { pages } = await socialService.getUserPages({ user_id: ownId, page, limit: pageLength });
      return { rows: pages, page, lastPage: pages?.length === pageLength ? page + 1 : page };
    },
  });
  useOnReturn(list.renew);
  const { switchingTo, switchTo } = usePageSwitch(ownId);

  const renderPage = (page: Page) => {
    const name = page.full_name || page.name;
    return (
      <PersonRow
        picture={page.profile_pic ? { uri: page.profile_pic } : undefined}
        letter={page.full_name?.charAt(0).toUpperCase() || 'P'}
        name={name || 'Untitled Page'}
        line={page.username && `@${page.username}`}
        onPress={() => switchTo(page.id)}
        right={
          <SocialButton
            icon="sync"
            isLoading={sameId(switchingTo, page.id)}
            progress="Switching..."
            onPress={() => switchTo(page.id)}
          >
            Switch now
          </SocialButton>
        }
      />
    );
  };

  return (
    <SocialPage title="Pages">
      {!isPage && (
        <View style={styles.chips}>
          <SocialButton icon="add" onPress={createPage}>
            Create
          </SocialButton>
        </View>
      )}
      <SocialList
        list={list}
        renderRow={renderPage}
        ListHeaderComponent={
          <SocialText accessibilityRole="header" fontSize="heading" fontWeight="700" style={styles.title}>
            Pages you manage
          </SocialText>
        }
        skeleton={<Loading text="Loading pages..." />}
        empty={
          <Note icon="document-outline" title="No pages yet" line="Create your first page to get started">
            <SocialButton onPress={createPage}>Create Page</SocialButton>
          </Note>
        }
        moreButton={(next, isLoadingNext) => (
          <SocialButton
            look="outlined"
            icon="add"
            isLoading={isLoadingNext}
            progress="Loading more..."
            onPress={next}
            style={styles.more}
          >
            Load More Pages
          </SocialButton>
        )}
      />
    </SocialPage>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', paddingHorizontal: widthRatio(4), paddingTop: spacing(3) },
  title: { paddingHorizontal: widthRatio(4), paddingVertical: spacing(3) },
  more: { alignSelf: 'center', marginVertical: spacing(4) },
});
