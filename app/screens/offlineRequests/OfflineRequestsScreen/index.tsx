import { FlatList, StyleSheet } from 'react-native';

import { EmptyListComponent } from '@/components/lists/EmptyListComponent';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { useAppSelector } from '@/store/hooks';
import { ownReports } from '@/store/selectors';
import { colors, heightRatio } from '@/theme';

import { OfflineRequestListItem } from './OfflineRequestListItem';

/** Reports that the active account has submitted, and the back end hasn't accepted yet. */
export function OfflineRequestsScreen() {
  const reports = useAppSelector(ownReports);

  return (
    <HeaderWithTitleLayout title="Offline Reports Requests">
      <FlatList
        data={reports}
        keyExtractor={report => String(report.id)}
        renderItem={({ item }) => <OfflineRequestListItem item={item} />}
        ListEmptyComponent={<EmptyListComponent />}
        style={styles.page}
        contentContainerStyle={styles.list}
      />
    </HeaderWithTitleLayout>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.gray },
  list: { alignItems: 'center', paddingVertical: heightRatio(1.5) },
});
