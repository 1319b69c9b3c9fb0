import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { useHeaderPlace } from '@/components/layout/headerPlace';
import { SwipedTabs } from '@/components/layout/SwipedTabs';
import { useSettled } from '@/hooks/useSettled';
import { goBack } from '@/navigation';
import { socialService } from '@/services/socialService';

import { Note } from '../look/Note';
import { usePalette } from '../look/palette';
import { SearchField } from '../look/SearchField';
import { SocialPage } from '../look/SocialPage';
import { actingId } from '../people/useActing';
import { PostList } from '../posts/PostList';
import { FoundProfiles } from './FoundProfiles';

/** Finds people, pages and posts. */
export function SearchScreen() {
  const { page, text, faded, accent, line } = usePalette();
  const [typed, setTyped] = useState('');
  const query = useSettled(typed, 500);
  const content = query.trim();
  return (
    <SocialPage header={null}>
      <View ref={useHeaderPlace()} collapsable={false} style={styles.header}>
        <VectorIconBtn
          name="chevron-back"
          iconType="Ionicons"
          size={7}
          color={text}
          onPress={() => goBack()}
        />
        <View style={styles.field}>
          <SearchField autoFocus placeholder="Search..." value={typed} onChangeText={setTyped} />
        </View>
      </View>
      <SwipedTabs
        isLazy
        palette={{ page, text: faded, accent, line }}
        // The `key` empties the rows at once when the text changes.
        tabs={[
          {
            title: 'Profiles',
            content: content ? (
              <FoundProfiles key={query} content={content} />
            ) : (
              <Note
                icon="search-outline"
                title="Search for profiles"
                line="Enter a name or username to find profiles"
              />
            ),
          },
          {
            title: 'Posts',
            content: content ? (
              <FoundPosts key={query} content={content} />
            ) : (
              <Note icon="search-outline" title="Search for posts" line="Enter keywords to find posts" />
            ),
          },
        ]}
      />
    </SocialPage>
  );
}

const FoundPosts = ({ content }: { content: string }) => (
  <PostList
    load={page => socialService.search({ user_id: actingId(), content, type: 0, page })}
    reloads="never"
    onRefresh={null}
    failureTitle="Failed to search posts"
    empty={
      <Note
        icon="document-text-outline"
        title="No posts found"
        line="Try searching with different keywords"
      />
    }
  />
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', paddingLeft: 4, paddingVertical: 8 },
  field: { flex: 1 },
});
