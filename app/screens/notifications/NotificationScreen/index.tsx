import { format } from 'date-fns';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { FilterIcon } from '@/components/icons/FilterIcon';
import { IconWidget } from '@/components/icons/IconWidget';
import { HeaderWithTitleWhiteBg } from '@/components/layout/HeaderWithTitleWhiteBg';
import { PagedList } from '@/components/lists/PagedList';
import type { DayRange } from '@/components/inputs/RangeCalendar/range';
import { useAfterAbsence } from '@/hooks/useAfterAbsence';
import { asPage, usePagedList } from '@/hooks/usePagedList';
import { notificationService } from '@/services/notificationService';
import { colors, heightRatio } from '@/theme';
import type { SystemNotification } from '@/records/notification';

import { FilterPanel } from './FilterPanel';
import { MarkAllSheet } from './MarkAllSheet';
import { NotificationCenterItem } from './NotificationCenterItem';
import { openNotification } from './openNotification';

/** 1: read, 0: unread. */
export type StatusFilter = 0 | 1 | undefined;

const asSent = (day: Date | undefined) => day && format(day, 'yyyy-MM-d');

/** The notification centre of the active account. */
export function NotificationScreen() {
  const [status, setStatus] = useState<StatusFilter>();
  const [range, setRange] = useState<DayRange>({});
  const [isPanelOpen, setIsPanelOpen] = useState(false);
  const [isConfirming, setIsConfirming] = useState(false);

  const filters = [asSent(range.start), asSent(range.end), status] as const;
  const list = usePagedList<SystemNotification, number>({
    key: filters,
    load: async page => {
      const answer = await notificationService.getNotifications(page, ...filters);
      return asPage(answer, answer.unread_notifications);
    },
  });
  // Not on the return from each record, which the back end may still take for unread.
  useAfterAbsence(list.renew);
  const isFiltered = status !== undefined || range.start !== undefined;

  const { changeRows } = list;
  const renderRow = useCallback(
    (notification: SystemNotification) => (
      <NotificationCenterItem
        item={notification}
        onPress={() => {
          changeRows(rows => rows.map(row => (row === notification ? { ...row, read_status: 1 } : row)));
          openNotification(notification);
        }}
      />
    ),
    [changeRows],
  );

  function showAllAsRead() {
    setIsPanelOpen(false);
    list.refresh();
  }

  return (
    <View style={styles.screen}>
      <HeaderWithTitleWhiteBg
        title="Notifications Centre"
        rightIcon={isPanelOpen ? <IconWidget name="times" /> : <FilterIcon isInForce={isFiltered} />}
        rightLabel={isPanelOpen ? 'Close filters' : isFiltered ? 'Filters, in force' : 'Filters'}
        onRightPress={() => setIsPanelOpen(!isPanelOpen)}
      />
      <FilterPanel
        isOpen={isPanelOpen}
        isLoading={list.isLoading}
        unreadCount={list.extra}
        status={status}
        onStatus={setStatus}
        range={range}
        onRange={setRange}
        onClear={() => setRange({})}
        isMarkingAll={isConfirming}
        onMarkAll={() => setIsConfirming(true)}
      />
      <PagedList
        isWide
        list={list}
        renderRow={renderRow}
        onEndReachedThreshold={0}
        contentContainerStyle={styles.list}
      />
      <MarkAllSheet isVisible={isConfirming} setIsVisible={setIsConfirming} onMarked={showAllAsRead} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  list: { paddingBottom: heightRatio(2) },
});
