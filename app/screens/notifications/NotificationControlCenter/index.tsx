import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { HeaderWithTitleWhiteBg } from '@/components/layout/HeaderWithTitleWhiteBg';
import { PagedList } from '@/components/lists/PagedList';
import { usePagedList } from '@/hooks/usePagedList';
import { showAlert } from '@/platform/dialogs';
import { notificationService } from '@/services/notificationService';
import { colors, heightRatio, shadows } from '@/theme';

import { CategoryBlock } from './CategoryBlock';
import { mergeCategories, selectionOf, switched, type ChosenCategory } from './choices';

async function loadCategories() {
  const [all, own] = await Promise.all([
    notificationService.getNotificationCategories(),
    notificationService.getNotificationSelectedCategories().catch(() => undefined),
  ]);
  if (!all) return undefined;
  return { rows: mergeCategories(all.data ?? [], own?.data), extra: Boolean(own?.data) };
}

/** Lets the user choose what to be told of. */
export function NotificationControlCenter() {
  const list = usePagedList<ChosenCategory, boolean>({ load: loadCategories });
  const [isSaving, setIsSaving] = useState(false);
  // Saved on top of an unknown choice, one switch would turn everything else off.
  const isOwnChoiceKnown = list.extra === true;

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

  async function saveNotificationCategories() {
    setIsSaving(true);
    const answer = await notificationService
      .saveNotificationCategories({ category: selectionOf(list.rows) })
      .catch(() => undefined);
    setIsSaving(false);
    if (answer && (answer.status ?? 200) === 200)
      showAlert('Success', 'Notification control saved successfully');
  }

  return (
    <View style={styles.screen}>
      <HeaderWithTitleWhiteBg title="Notifications Control" />
      <PagedList list={list} renderRow={renderRow} contentContainerStyle={styles.list} />
      {!list.isLoading && (
        <View style={styles.bar}>
          <ButtonWidget
            w={90}
            fontSize={16}
            isDisabled={!isOwnChoiceKnown}
            isLoading={isSaving}
            onPress={saveNotificationCategories}
          >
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
