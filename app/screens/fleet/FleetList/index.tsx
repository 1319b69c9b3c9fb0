import { useCallback, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { CustomIconBtn } from '@/components/buttons/CustomIconBtn';
import { CustomerField } from '@/components/inputs/CustomerField';
import { CountBox } from '@/components/lists/CountBox';
import { RecordList } from '@/components/lists/RecordList';
import { UserRole } from '@/constants/userRoles';
import type { Page } from '@/hooks/usePagedList';
import { useRecordList, type Counts } from '@/hooks/useRecordList';
import type { Id } from '@/records/common';
import { useAppSelector } from '@/store/hooks';
import { activeRole } from '@/store/selectors';
import { colors, widthRatio } from '@/theme';

import type { AddRecordProps } from '../addRecordProps';
import { FleetCard, type FleetCardProps } from './FleetCard';

/** What the lists of drivers, trailers and vehicles differ in. */
export type FleetListOf<Row> = {
  /** "Vehicles": heads the list and names its counts. */
  title: string;
  addLabel: string;
  AddForm: ComponentType<AddRecordProps>;
  /** What the back end calls each filter; nothing where it isn't sent. */
  statuses: Record<keyof Counts | 'all', string | undefined>;
  load: (page: number, client_id?: Id, status?: string) => Promise<Page<Row, Counts> | undefined>;
  cardOf: (row: Row) => FleetCardProps;
};

/** One kind of record of the fleet: counted, filtered, opened, changed and added to. */
export function FleetList<Row>({ list }: { list: FleetListOf<Row> }) {
  const { title, addLabel, AddForm, statuses, load, cardOf } = list;
  const isInstaller = useAppSelector(activeRole) === UserRole.Installer;
  // One of its own for each opening of the form.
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
        setIsVisible={() => setOpening(undefined)}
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
