import { ScrollView, StyleSheet, View } from 'react-native';

import { CompanyPanel } from '@/components/lists/CompanyPanel';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { EmptyListComponent } from '@/components/lists/EmptyListComponent';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { useAnswer } from '@/hooks/useAnswer';
import type { ScreenProps, screens } from '@/navigation';
import { reportServices } from '@/services/reportServices';
import { colors, spacing } from '@/theme';
import type { TyreReportSummary } from '@/records/tyreReport';

import { LabelledText } from '../LabelledText';
import { ReportFacts, type Fact } from '../ReportFacts';
import { TyrePlanComponent } from '../TyrePlanComponent';
import { toWheelReadings } from './toWheelReadings';

type Kind = {
  title: string;
  load: typeof reportServices.getVehicleTyreReportById;
  facts: (header: TyreReportSummary) => Fact[];
};

const kinds = {
  vehicle: {
    title: 'Vehicle Wheel Report',
    load: reportServices.getVehicleTyreReportById,
    facts: ({ vehicle, odometer_reading, user, wheel_plan }) => [
      ['Vehicle Number: ', vehicle?.vehicle_number],
      ['Vehicle Odometer Reading: ', odometer_reading],
      ['Driver Full Name: ', user?.full_name],
      ['Vehicle Wheel Plan: ', wheel_plan?.name],
    ],
  },
  trailer: {
    title: 'Trailer Wheel Report',
    load: reportServices.getTrailerTyreReportById,
    facts: ({ trailer, wheel_plan }) => [
      ['Trailer Number: ', trailer?.registration_number],
      ['Trailer Wheel Plan: ', wheel_plan?.name],
    ],
  },
} satisfies Record<string, Kind>;

type Props = { kind: keyof typeof kinds } & ScreenProps<typeof screens.tyreReports.vehicleTyreReportDetail>;

/** A saved tyre check on its wheel plan. */
export function TyreReportDetail({ kind, route: { params } }: Props) {
  const id = params?.id;
  const { title, load, facts }: Kind = kinds[kind];
  const { answer: report, isLoading, hasFailed, retry } = useAnswer(id, () => load(id!));
  const header = report?.listing_object ?? {};
  const { client, created_at } = header;
  const company: Fact[] = [
    ['Company Name: ', client?.company_name],
    ['Address: ', client?.address],
    ['Email: ', client?.user?.email],
    ['Date: ', created_at],
  ];

  return (
    <HeaderWithTitleLayout title={title} isLoader={isLoading}>
      {hasFailed && <LoadFailure onRefresh={retry} />}
      {!isLoading && !hasFailed && !report && <EmptyListComponent />}
      {report && (
        <ScrollView>
          <CompanyPanel logo={{ uri: client?.user?.profile_picture ?? '' }}>
            {company.map(([label, value]) => (
              <LabelledText key={label} label={label} value={value} fontSize="body" color={colors.white} />
            ))}
          </CompanyPanel>
          <ReportFacts facts={facts(header)} />
          <View style={styles.plan}>
            <TyrePlanComponent tyreReadings={toWheelReadings(report.list ?? [])} isDisabledPlanSelection />
          </View>
        </ScrollView>
      )}
    </HeaderWithTitleLayout>
  );
}

const styles = StyleSheet.create({
  plan: { alignItems: 'center', paddingBottom: spacing(6) },
});
