import { ScrollView } from 'react-native';

import { CompanyPanel } from '@/components/lists/CompanyPanel';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { EmptyListComponent } from '@/components/lists/EmptyListComponent';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { useAnswer } from '@/hooks/useAnswer';
import type { ScreenProps, screens } from '@/navigation';
import { reportServices } from '@/services/reportServices';
import type { TorqueReportRecord } from '@/records/reports';

import { ReportFacts, type Fact } from '../ReportFacts';
import { ListForTorqueReading } from './ListForTorqueReading';

/** A torque report with its first and, if there is one, its second reading. */
export function TorqueReportDetail({ route }: ScreenProps<typeof screens.main.torquereportDetail>) {
  const id = route.params?.torque_id;
  const { answer, isLoading, hasFailed, retry } = useAnswer(id, () =>
    reportServices.getSingleTorqueReport(id!),
  );
  const report: Partial<TorqueReportRecord> = answer ?? {};
  const company = report.user?.driver?.client;
  const positions = report.wheel_plan?.wheel_plan_setup;
  const second = report.has_child === 'Y' ? (report.child ?? {}) : undefined;

  return (
    <HeaderWithTitleLayout title="Torque Report" isLoader={isLoading}>
      {hasFailed && <LoadFailure onRefresh={retry} />}
      {!isLoading && !hasFailed && !answer && <EmptyListComponent />}
      {answer && (
        <ScrollView>
          <CompanyPanel
            logo={{ uri: company?.user?.profile_picture ?? '' }}
            address={company?.address}
            email={company?.user?.email}
          />
          <ReportFacts
            title="1st Torque Reading"
            facts={[registration(report), ...(report.vehicle ? [odometer(report), date(report)] : [])]}
          />
          <ListForTorqueReading positions={positions} details={report.reading_detail} />
          {second && (
            <>
              <ReportFacts
                title="2nd Torque Reading"
                facts={[
                  registration(second),
                  ...(second.vehicle ? [odometer(second)] : []),
                  ...(second.created_at ? [date(second)] : []),
                ]}
              />
              <ListForTorqueReading positions={positions} details={second.reading_detail} />
            </>
          )}
        </ScrollView>
      )}
    </HeaderWithTitleLayout>
  );
}

type Reading = NonNullable<TorqueReportRecord['child']>;

const registration = ({ vehicle, trailer_no }: Reading): Fact => [
  'Registration No : ',
  vehicle?.vehicle_number || trailer_no,
];
const odometer = ({ odometer_reading }: Reading): Fact => ['Odometer Reading : ', odometer_reading];
const date = ({ created_at }: Reading): Fact => ['Date : ', created_at];
