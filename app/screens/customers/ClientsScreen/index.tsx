import { format } from 'date-fns';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { SearchBar } from '@/components/inputs/SearchBar';
import { RecordList } from '@/components/lists/RecordList';
import { TextTag } from '@/components/text/TextTag';
import { asPage } from '@/hooks/usePagedList';
import { useRecordList, type Counts } from '@/hooks/useRecordList';
import { useSettled } from '@/hooks/useSettled';
import { navigate, screens } from '@/navigation';
import type { ClientRecord } from '@/records/customer';
import { clientService } from '@/services/clientService';
import { widthRatio } from '@/theme';

import { AccountRow } from '../AccountRow';
import { AddButton } from '../AddButton';
import { StatusChips } from '../StatusChips';
import { statusCodes } from '../statusCodes';
import { DateSheet, type Dates } from './DateSheet';

const typingPauseMs = 1000;

const dayText = (day?: Date) => (day ? format(day, 'd-MM-yyyy') : '');

const renderRow = (item: ClientRecord) => (
  <AccountRow
    title={item.company_name}
    status={item.user?.status}
    lines={[item.user?.full_name]}
    code={item.company_code}
    onPress={() => navigate(screens.clientDetail, { item })}
    onEdit={() => navigate(screens.editClient, { id: item.id })}
  />
);

/** The operator companies that an installer looks after. */
export function ClientsScreen() {
  const [search, setSearch] = useState('');
  const settledSearch = useSettled(search, typingPauseMs);
  const [dates, setDates] = useState<Dates>({});
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const { filter, choose, records } = useRecordList<ClientRecord, Counts & { range: string }>({
    key: settledSearch,
    async load(page, { status }) {
      const [start, end] = [dayText(dates.start), dayText(dates.end)];
      const answer = await clientService.getAllClients(
        page,
        settledSearch,
        start,
        end,
        status && statusCodes[status],
      );
      const { data, total_active_clients: active = 0, total_inactive_clients: inactive = 0 } = answer;
      const range = start && end ? `(${start})-(${end})` : '';
      return asPage(data ?? {}, page === 1 ? { active, inactive, range } : undefined);
    },
  });

  function showDates() {
    setIsSheetOpen(false);
    records.startOver();
  }
  // Hidden as soon as the dates are cleared, even if the list can't be loaded then.
  const range = dates.start && dates.end && records.extra?.range;

  return (
    <RecordList
      title="Customers"
      records={records}
      renderRow={renderRow}
      head={
        <>
          <SearchBar placeholder="Search" value={search} onChange={setSearch} />
          <AddButton text="Add Customer" onPress={() => navigate(screens.addClient)} />
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            // Otherwise the first press after a search would only close the keyboard.
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.chips}
          >
            <StatusChips counts={records.extra} chosen={filter.status} choose={choose} />
            <TextTag
              title={range || 'Date Range'}
              isActive={Boolean(range)}
              onPress={() => setIsSheetOpen(true)}
            />
          </ScrollView>
        </>
      }
    >
      <DateSheet
        isOpen={isSheetOpen}
        close={() => setIsSheetOpen(false)}
        dates={dates}
        onChange={setDates}
        onShow={showDates}
      />
    </RecordList>
  );
}

const styles = StyleSheet.create({
  chips: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: widthRatio(4) },
});
