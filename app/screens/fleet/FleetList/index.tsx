import { useCallback, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { CustomerField } from '@/components/inputs/CustomerField';
import { RecordList } from '@/components/lists/RecordList';
import { UserRole } from '@/constants/userRoles';
import type { Page } from '@/hooks/usePagedList';
import { useRecordList, type Counts } from '@/hooks/useRecordList';
import type { Id } from '@/records/common';
import { useAppSelector } from '@/store/hooks';
import { activeRole } from '@/store/selectors';
import { colors, widthRatio } from '@/theme';

import { CustomIconBtn } from './CustomIconBtn';
import { CountBox } from './CountBox';
import type { AddRecordProps } from '../addRecordProps';
import { FleetCard, type FleetCardProps } from './FleetCard';

/** What differs between the lists of drivers, trailers and vehicles. */
export type FleetListOf<Row> = {
  /** "Vehicles": title of the screen, also used for the counts. */
  title: string;
  addLabel: string;
  AddForm: ComponentType<AddRecordProps>;
  /** The back end's name for each filter; undefined: the filter isn't sent. */
  statuses: Record<keyof Counts | 'all', string | undefined>;
  load: (page: number, client_id?: Id, status?: string) => Promise<Page<Row, Counts> | undefined>;
  cardOf: (row: Row) => FleetCardProps;
};

/** The list of drivers, trailers or vehicles, with counts, filters, and a form for a new one. */
export function FleetList<Row>({ list }: { list: FleetListOf<Row> }) {
  const { title, addLabel, AddForm, statuses, load, cardOf } = list;
  const isInstaller = useAppSelector(activeRole) === UserRole.Installer;
  // A new object each time the form opens, so that a late answer doesn't close the next one.
  const [opening, setOpening] = useState<object>();
  const { filter, choose, records } = useRecordList<Row>({
    load: (page, { status, customer }) => load(page, customer?.id, statuses[status ?? 'all']),
  });
  const renderRow = useCallback((row: Row) => <FleetCard {...cardOf(row)} />, [cardOf]);

  const { active, inactive } = records.extra ?? { active: 0, inactive: 0 };
  const boxes = [
    { status: 'active', number: active, label: `Active ${title}` },
    { status: 'inactive', number: inactive, label: `Inactive ${title}` },
    { status: undefined, number: active + inactive, label: `Total ${title}` },
  ] as const;

  return (
    <RecordList
      title={title}
      rightComponent={
        <CustomIconBtn
          accessibilityLabel={addLabel}
          iconName="plus"
          bg={colors.white}
          onPress={() => setOpening({})}
        />
      }
      head={
        <>
          <View style={styles.counts}>
            {boxes.map(({ status, number, label }) => (
              <CountBox
                key={label}
                width={28.5}
                height={20}
                number={records.extra ? number : '–'}
                label={label}
                isActive={status === filter.status}
                onPress={() => choose({ status: status === filter.status ? undefined : status })}
              />
            ))}
          </View>
          {isInstaller && (
            <CustomerField
              width={92}
              selected={filter.customer?.company_name}
              onSelect={customer => choose({ customer })}
            />
          )}
        </>
      }
      records={records}
      renderRow={renderRow}
    >
      <AddForm
        isVisible={Boolean(opening)}
        setIsVisible={() => {
          setOpening(undefined);
          // A new record may be there although its answer was lost.
          records.renew();
        }}
        onComplete={() => {
          records.reload();
          setOpening(present => (present === opening ? undefined : present));
        }}
      />
    </RecordList>
  );
}

const styles = StyleSheet.create({
  counts: { flexDirection: 'row', justifyContent: 'space-between', width: widthRatio(92) },
});
