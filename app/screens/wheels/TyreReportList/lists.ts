import type { ComponentProps } from 'react';

import type { ReportListFrame } from '@/components/lists/ReportListFrame';
import { screens, type RecordRoute } from '@/navigation';
import { reportServices } from '@/services/reportServices';
import type { TyreReportSummary } from '@/records/tyreReport';

export type TyreList = Required<
  Pick<ComponentProps<typeof ReportListFrame<TyreReportSummary>>, 'title' | 'load' | 'pickers'>
> & {
  /** Gives the title of a row. */
  registrationOf: (report: TyreReportSummary) => string | undefined;
  detailRoute: RecordRoute;
};

export const tyreLists = {
  vehicle: {
    title: 'Vehicle Tyre Wheels Reports',
    load: reportServices.getVehicleTyreReports,
    pickers: ['driver', 'vehicle'],
    registrationOf: report => report.vehicle?.vehicle_number,
    detailRoute: screens.tyreReports.vehicleTyreReportDetail,
  },
  trailer: {
    title: 'Trailer Tyre Wheels Reports',
    load: reportServices.getTrailerTyreReports,
    pickers: ['driver', 'trailer'],
    registrationOf: report => report.trailer?.registration_number,
    detailRoute: screens.tyreReports.trailerTyreReportDetail,
  },
} satisfies Record<string, TyreList>;
