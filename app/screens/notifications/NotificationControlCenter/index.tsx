import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { HeaderWithTitleWhiteBg } from '@/components/layout/HeaderWithTitleWhiteBg';
import { PagedList } from '@/components/lists/PagedList';
import { usePagedList } from '@/hooks/usePagedList';
import { sayWhyAfter, useSave } from '@/hooks/useSave';
import { showAlert } from '@/platform/dialogs';
import { notificationService } from '@/services/notificationService';
import { colors, heightRatio, shadows } from '@/theme';

import { CategoryBlock } from './CategoryBlock';
import { mergeCategories, selectionOf, switched, type ChosenCategory } from './choices';

/** Fails if the user's settings can't be loaded: saving replaces all of them, and would switch off everything else. */
async function loadCategories() {
  const [all, own] = await Promise.all([
    notificationService.getNotificationCategories(),
    notificationService.getNotificationSelectedCategories(),
  ]);
  return { rows: mergeCategories(all.data ?? [], own.data ?? []) };
}

/** Lets the user choose which notifications to get. */
export function NotificationControlCenter() {
  const list = usePagedList<ChosenCategory>({ load: loadCategories });
  const { isSaving, save } = useSave();

  const { changeRows } = list;
  const renderRow = useCallback(
    (category: ChosenCategory) => (
      <CategoryBlock
        category={category}
        onSwitch={(isOn, kind) => changeRows(rows => switched(rows, category.id, isOn, kind))}
      />
    ),
    [changeRows],
  );

  const update = () =>
    save({
      send: () => notificationService.saveNotificationCategories({ category: selectionOf(list.rows) }),
      onSaved: () => showAlert('Success', 'Notification control saved successfully'),
      onRefused: sayWhyAfter('Your choice of notifications was not saved.'),
    });

  return (
    <View style={styles.screen}>
      <HeaderWithTitleWhiteBg title="Notifications Control" />
      <PagedList isWide list={list} renderRow={renderRow} contentContainerStyle={styles.list} />
      {!list.isLoading && list.rows.length > 0 && (
        <View style={styles.bar}>
          <ButtonWidget w={90} fontSize="lead" isLoading={isSaving} onPress={() => void update()}>
            Update
          </ButtonWidget>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  list: { paddingBottom: heightRatio(2) },
  bar: {
    ...shadows[6],
    alignItems: 'center',
    paddingVertical: heightRatio(1.5),
    backgroundColor: colors.white,
  },
});
