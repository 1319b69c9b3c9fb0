import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { BaseImageButton } from '@/components/buttons/BaseImageButton';
import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { RangeCalendar } from '@/components/inputs/RangeCalendar';
import type { DayRange } from '@/components/inputs/RangeCalendar/range';
import { RangeField } from '@/components/inputs/RangeField';
import { ValueSelectDropdown } from '@/components/inputs/ValueSelectDropdown';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { PagedList } from '@/components/lists/PagedList';
import { ReportRow } from '@/components/lists/ReportListFrame/ReportRow';
import { LastOdometerReading } from '@/components/text/LastOdometerReading';
import { asPage, usePagedList } from '@/hooks/usePagedList';
import { useVehicleChoices } from '@/hooks/recordChoices';
import type { Id } from '@/records/common';
import type { VehicleRecord } from '@/records/vehicle';
import { driverChecksService, type WhoWasTheDriverRow } from '@/services/driverChecksService';
import { useAppSelector } from '@/store/hooks';
import { colors, gap, heightRatio, radius, shadows, thumb, widthRatio } from '@/theme';
import { writeDate } from '@/utils/dates';

type Filters = { range?: Required<DayRange>; vehicleId?: Id };
const noFilters: Filters = {};

const noRange = 'Please select a date range';

const renderRow = ({ full_name, vehicle_number }: WhoWasTheDriverRow) => (
  <ReportRow title={full_name} lines={[[vehicle_number]]} />
);

/** Finds out who drove which vehicle on some days, to answer a letter about a fine. */
export function WhoWasTheDriverScreen() {
  const onMap = useAppSelector(state => state.vehicleChecks.vehiclesWithMapData);
  // The home may not have loaded its map.
  const { options, ...choices } = useVehicleChoices(onMap.length === 0);
  const vehicles: Pick<VehicleRecord, 'id' | 'vehicle_number'>[] = onMap.length ? onMap : options;
  const [filters, setFilters] = useState(noFilters);
  const { range, vehicleId } = filters;
  const [searched, setSearched] = useState(filters);
  // The answer names people to the authorities: rows must never stand below filters that weren't searched for.
  const isSearched = filters === searched;
  const [vehiclePrompt, setVehiclePrompt] = useState('Select a vehicle');
  const [isCalendarOpen, setIsCalendarOpen] = useState(false);
  const load = async (page: number) =>
    asPage(
      await driverChecksService.getWhoWasTheDriver(page, {
        start_date: writeDate(range?.start, 'dd/MM/yyyy'),
        end_date: writeDate(range?.end, 'dd/MM/yyyy'),
        vehicle_id: vehicleId,
      }),
    );
  const drivers = usePagedList<WhoWasTheDriverRow>({
    load: isSearched ? load : null,
    key: isSearched,
    // The rows' ids belong to driver or vehicle: all rows with the same one but the first would be hidden.
    idOf: () => undefined,
  });
  const rangeText = range
    ? [range.start, range.end].map(day => writeDate(day, 'd-MMM-yyyy')).join(' / ')
    : noRange;

  function apply(wanted: Filters) {
    setFilters(wanted);
    setSearched(wanted);
  }

  function search(wanted = filters) {
    apply(wanted);
    drivers.startOver();
  }

  function clearVehicle() {
    setVehiclePrompt('Please select a vehicle');
    search({ range });
  }

  function refresh() {
    apply(noFilters);
    setVehiclePrompt('Please select a vehicle');
    drivers.refresh();
  }

  return (
    <HeaderWithTitleLayout title="Who Was The Driver">
      <View style={styles.filters}>
        <View style={styles.row}>
          <RangeField
            text={rangeText}
            isChosen={range !== undefined}
            onPress={() => setIsCalendarOpen(true)}
            style={styles.dates}
          />
          {range && <ClearButton label="Clear dates" onPress={() => search({ vehicleId })} />}
        </View>
        <View style={styles.row}>
          <ValueSelectDropdown
            {...choices}
            placeHolder={vehiclePrompt}
            width={vehicleId ? 62 : 84}
            data={vehicles.map(({ id, vehicle_number }) => ({
              value: id,
              label: vehicle_number,
              icon: images.allDrivers.vehicles,
            }))}
            value={vehicleId}
            onSelect={({ value }) => setFilters({ range, vehicleId: value })}
          />
          {vehicleId && <ClearButton label="Clear vehicle" onPress={clearVehicle} />}
        </View>
        <LastOdometerReading vehicleId={vehicleId} />
        <BaseImageButton text="Search" height={6} onPress={() => search()} />
      </View>
      <PagedList
        hasHead
        list={drivers}
        renderRow={renderRow}
        empty={isSearched ? undefined : <></>}
        onRefresh={refresh}
      />
      <RangeCalendar
        visible={isCalendarOpen}
        onClose={() => setIsCalendarOpen(false)}
        onRangeSelect={chosen => setFilters({ range: chosen, vehicleId })}
        maxDateLimit={new Date()}
      />
    </HeaderWithTitleLayout>
  );
}

const ClearButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <ButtonWidget
    accessibilityLabel={label}
    bg={colors.red2}
    fontSize="body"
    borderRadius={2}
    style={styles.clear}
    onPress={onPress}
  >
    Clear
  </ButtonWidget>
);

const styles = StyleSheet.create({
  filters: {
    ...shadows[3],
    alignSelf: 'center',
    gap: gap.rows,
    width: widthRatio(92),
    marginVertical: heightRatio(2),
    padding: widthRatio(4),
    borderRadius: radius.card,
    backgroundColor: colors.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: widthRatio(2) },
  dates: { flex: 1 },
  clear: { width: widthRatio(20), height: thumb },
});
