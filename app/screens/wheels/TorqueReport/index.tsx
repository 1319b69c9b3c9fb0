import { ReportListFrame, type PickerName } from '@/components/lists/ReportListFrame';
import { UserRole } from '@/constants/userRoles';
import type { ScreenProps, screens } from '@/navigation';
import { toasting } from '@/platform/toasts';
import { reportServices } from '@/services/reportServices';
import { useAppSelector } from '@/store/hooks';
import type { TorqueReportRecord } from '@/records/reports';
import { activeRole } from '@/store/selectors';

import { wheelReportList } from '../wheelReportList';
import { TorqueReportSingleItem } from './TorqueReportSingleItem';

type List = { title: string; pickers: PickerName[] };

const vehicles: List = { title: 'Vehicle Torque Reports', pickers: ['driver', 'vehicle'] };
const trailers: List = { title: 'Trailer Torque Reports', pickers: ['driver', 'trailerNo'] };
/** The list that opens when the manager is reminded of second readings: vehicles and trailers together. */
const all: List = { title: 'Torque Reports', pickers: ['driver'] };

const renderRow = (report: TorqueReportRecord) => <TorqueReportSingleItem item={report} />;

/** The torque reports of vehicles or trailers. Only managers can filter by driver and vehicle. */
export function TorqueReport({ route }: ScreenProps<typeof screens.main.torqueReport>) {
  const type = route.params?.type;
  const { title, pickers } = type === 'vehicle' ? vehicles : type ? trailers : all;
  const isManager = useAppSelector(activeRole) === UserRole.Signatory;

  return (
    <ReportListFrame<TorqueReportRecord>
      {...wheelReportList}
      title={title}
      load={(page, { start_date, end_date, ...filters }) =>
        reportServices.getAllTorqueReports(page, start_date, end_date, type, filters)
      }
      pickers={isManager ? pickers : []}
      dateFormat="d-MM-yyyy"
      renderRow={renderRow}
      onFailure={() => toasting.showToast('Failed to load reports')}
    />
  );
}
