import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DriverPicker } from '@/components/inputs/recordPickers';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { SwipedTabs } from '@/components/layout/SwipedTabs';
import { useDriverChoices } from '@/hooks/recordChoices';
import { navigate, screens, type ScreenProps } from '@/navigation';
import { sameId, type Id } from '@/records/common';
import { documentService } from '@/services/documentService';
import { useAppSelector } from '@/store/hooks';
import { activeCompany } from '@/store/selectors';
import { heightRatio } from '@/theme';

import { UploadIcon } from '../UploadIcon';
import { LicenceTable, type LicenceRow } from './LicenceTable';

async function heldCategories(driverId: Id): Promise<LicenceRow[]> {
  const { data } = await documentService.getDriverInitialDriverLicences(driverId);
  return (data?.licences ?? []).map(({ id, category, issue_date, expiry_date }) => ({
    id,
    category: category?.name,
    issued: issue_date,
    expires: expiry_date,
  }));
}

async function renewals(driverId: Id): Promise<LicenceRow[]> {
  const { data } = await documentService.getDriverFollowUpDriverLicences(driverId);
  return (Array.isArray(data) ? data : []).map(({ id, license_category, last_expiry, next_expiry }) => ({
    id,
    category: license_category?.name,
    issued: last_expiry,
    expires: next_expiry,
  }));
}

/** The categories of a driver's licence, and how they were renewed. */
export function DriverLicenceView({
  route: { params = {} },
}: ScreenProps<typeof screens.driverDriverLicenceView>) {
  const drivers = useDriverChoices(useAppSelector(activeCompany)?.id);
  const [driverId, setDriverId] = useState(params.driverIdParam);
  const [shownTab, setShownTab] = useState(0);
  const driver = drivers.options.find(({ id }) => sameId(id, driverId));
  // Until the list of drivers is there, the driver of the route counts as known.
  const knownId = drivers.options.length ? driver?.id : driverId;

  const table = (index: number, load: typeof renewals) => (
    <LicenceTable key={knownId} driverId={knownId} load={load} isShown={index === shownTab} />
  );
  return (
    <HeaderWithTitleLayout
      title="Driver Licence Category"
      rightComponent={
        driver && (
          <UploadIcon
            onPress={() =>
              navigate(screens.driverDocumentCenterUpload, {
                driverIdParam: driver.id,
                driverNewIdParam: driver.id,
                driverNameParam: driver.full_name,
                typeParam: 'licence',
              })
            }
          />
        )
      }
    >
      <View style={styles.picker}>
        <DriverPicker
          {...drivers}
          selected={driver?.full_name ?? params.driverNameParam}
          onSelect={({ id }) => setDriverId(id)}
        />
      </View>
      <SwipedTabs
        onShow={setShownTab}
        tabs={[
          { title: 'Initial', content: table(0, heldCategories) },
          { title: 'Followup', content: table(1, renewals) },
        ]}
      />
    </HeaderWithTitleLayout>
  );
}

const styles = StyleSheet.create({
  picker: { alignItems: 'center', paddingVertical: heightRatio(1.5) },
});
