import { useCallback, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { CustomIconBtn } from '@/components/buttons/CustomIconBtn';
import { CustomerField } from '@/components/inputs/CustomerField';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { CountBox } from '@/components/lists/CountBox';
import { PagedList } from '@/components/lists/PagedList';
import { UserRole } from '@/constants/userRoles';
import { useOnReturn } from '@/hooks/useOnReturn';
import { usePagedList, type Page } from '@/hooks/usePagedList';
import type { Id } from '@/records/common';
import type { ClientOption } from '@/records/signatory';
import { useAppSelector } from '@/store/hooks';
import { activeRole } from '@/store/selectors';
import { colors, heightRatio, widthRatio } from '@/theme';

import type { AddRecordProps } from '../addRecord';
import { FleetCard, type FleetCardProps } from './FleetCard';

type Counts = { active: number; inactive: number };
type Status = 'active' | 'inactive' | 'all';

/** What the lists of drivers, trailers and vehicles differ in. */
export type FleetListOf<Row> = {
  /** "Vehicles": heads the list and names its counts. */
  title: string;
  addLabel: string;
  AddForm: ComponentType<AddRecordProps>;
  /** What the back end calls each filter; nothing where it isn't sent. */
  statuses: Record<Status, string | undefined>;
  load: (page: number, client_id?: Id, status?: string) => Promise<Page<Row, Counts> | undefined>;
  cardOf: (row: Row) => FleetCardProps;
};

type Filter = { status: Status; customer?: ClientOption };

/** One kind of record of the fleet: counted, filtered, opened, changed and added to. */
export function FleetList<Row>({ list }: { list: FleetListOf<Row> }) {
  const { title, addLabel, AddForm, statuses, load, cardOf } = list;
  const isInstaller = useAppSelector(activeRole) === UserRole.Installer;
  const [filter, setFilter] = useState<Filter>({ status: 'all' });
  // One of its own for each opening of the form.
  const [opening, setOpening] = useState<object>();
  const { status, customer } = filter;
  const records = usePagedList<Row, Counts>({
    key: [status, customer?.id],
    load: page => load(page, customer?.id, statuses[status]),
  });
  const renderRow = useCallback((row: Row) => <FleetCard {...cardOf(row)} />, [cardOf]);
  useOnReturn(records.reload);

  function choose(changes: Partial<Filter>) {
    const next = { ...filter, ...changes };
    if (next.status === status && next.customer?.id === customer?.id) return;
    setFilter(next);
    // Should the load fail, no active vehicles must stand under "Inactive".
    records.changeRows(() => []);
  }

  const { active, inactive } = records.extra ?? { active: 0, inactive: 0 };
  const boxes = [
    { status: 'active', number: active, label: `Active ${title}` },
    { status: 'inactive', number: inactive, label: `Inactive ${title}` },
    { status: 'all', number: active + inactive, label: `Total ${title}` },
  ] as const;

  return (
    <HeaderWithTitleLayout
      title={title}
      rightComponent={
        <CustomIconBtn
          accessibilityLabel={addLabel}
          iconName="plus"
          bg={colors.white}
          onPress={() => setOpening({})}
        />
      }
    >
      <View style={styles.head}>
        <View style={styles.counts}>
          {boxes.map(box => (
            <CountBox
              key={box.status}
              width={28.5}
              height={20}
              number={records.extra ? box.number : '–'}
              label={box.label}
              isActive={box.status === status}
              onPress={() => choose({ status: box.status === status ? 'all' : box.status })}
            />
          ))}
        </View>
        {isInstaller && (
          <CustomerField
            width={92}
            selected={customer?.company_name}
            onSelect={chosen => choose({ customer: chosen })}
          />
        )}
      </View>
      <PagedList
        list={records}
        renderRow={renderRow}
        rowGap={heightRatio(1.5)}
        contentContainerStyle={styles.rows}
      />
      <AddForm
        isVisible={Boolean(opening)}
        setIsVisible={() => setOpening(undefined)}
        onComplete={() => {
          records.reload();
          setOpening(present => (present === opening ? undefined : present));
        }}
      />
    </HeaderWithTitleLayout>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: heightRatio(1.5), paddingVertical: heightRatio(1.5) },
  counts: { flexDirection: 'row', justifyContent: 'space-between', width: widthRatio(92) },
  rows: { alignItems: 'center', paddingBottom: heightRatio(4) },
});
