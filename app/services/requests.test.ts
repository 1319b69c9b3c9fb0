import { UserRole } from '@/constants/userRoles';
import { switchAccount } from '@/store/accounts';

import { apiInstance } from './api/apiInstance';
import { clientService } from './clientService';
import { driverChecksService } from './driverChecksService';
import { driverService } from './driverService';
import { infringementsService } from './infringementsService';
import { notificationService } from './notificationService';
import { reportServices } from './reportServices';
import { signatoryService } from './signatoryService';
import { account } from './testing/accounts';
import { fakeNetwork } from './testing/fakeNetwork';
import { trailersService } from './trailersService';
import { vehicleService } from './vehicleService';
import { vehiclesManagementService } from './vehiclesManagementService';

const network = fakeNetwork(apiInstance);
const signatory = account(21, {
  role: UserRole.Signatory,
  signatory: { id: 9, client: { id: 7, company_name: 'Alpha Haulage' } },
});

beforeEach(() => {
  network.sent = [];
  network.answer = () => ({ body: { status: 200, data: {} } });
  switchAccount(signatory);
});

const filters = {
  start_date: '01/03/2025',
  end_date: '07/03/2025',
  driver_id: 5,
  vehicle_id: 0,
  stage: 'Daily',
};

describe('what is sent', () => {
  it.each<[string, () => Promise<unknown>, string, unknown?]>([
    // Filters: what is set, in order, dates as a pair.
    [
      'a review list',
      () => reportServices.getSignatoryDefectedOpenReportsV3(2, filters),
      'POST /v3/signatory-reports?page=2',
      {
        type: 'defected',
        status: 'pending',
        driver_id: 5,
        name: 'Daily',
        start_date: '01/03/2025',
        end_date: '07/03/2025',
      },
    ],
    [
      'a review list with half a range',
      () => reportServices.getInstantSignatoryClosedReportsListing(1, { start_date: '01/03/2025' }),
      'POST /instant-signatory-reports?page=1',
      { status: 'closed' },
    ],
    [
      'a driver’s reports',
      () => driverService.getDriversDefectReportsV3(1, { ...filters, check_id: 7, report_filter: '3' }),
      'GET /v3/driver-defect-reports?page=1&start_date=01%2F03%2F2025&end_date=07%2F03%2F2025&driver_id=5&form_id=7&report_filter=3',
    ],
    [
      'a driver’s instant reports',
      () => driverService.getDriverInstantsDefectReports(undefined, filters),
      'GET /instant-driver-defect-reports?page=1&from_date=01%2F03%2F2025&to_date=07%2F03%2F2025&driver_id=5',
    ],
    [
      'tyre reports with half a range',
      () => reportServices.getTrailerTyreReports(1, { end_date: '07/03/2025', trailer_id: 3 }),
      'GET /trailer-wheels-management-reports?page=1&end_date=07%2F03%2F2025&trailer_id=3',
    ],
    [
      'a list without filters',
      () => vehiclesManagementService.getSignatoryVehicles(),
      'GET /vehicles?page=1&',
    ],
    [
      'who drove, with dates that are none',
      () => driverChecksService.getWhoWasTheDriver(1, { start_date: 'Invalid Date', vehicle_id: 4 }),
      'GET /who_was_the_driver/v2?page=1&vehicle_id=4',
    ],
    [
      'unread notifications',
      () => notificationService.getNotifications(2, '2025-03-1', '', 0),
      'GET /system_notifications?page=2&status=0',
    ],
    [
      'inactive customers of a name, from a day on',
      () => clientService.getAllClients(2, 'A & B', '5-03-2024', '', 0),
      'GET /clients?page=2&company_name=A%20%26%20B&start_date=5-03-2024&status=inactive',
    ],
    [
      'inactive signatories',
      () => signatoryService.getSignatories(1, 7, 0),
      'GET /signatories?page=1&client_id=7&status=inactive',
    ],
    [
      'signatories of any status',
      () => signatoryService.getSignatories(1, null, 2),
      'GET /signatories?page=1&',
    ],
    [
      'infringements of any kind',
      () => infringementsService.getAvailableInfingements({ is_signed: null, start_date: '' }),
      'GET /infringements-list?is_sorted=1',
    ],
    [
      'unsigned infringements of a driver from a day on, newest first',
      () =>
        infringementsService.getAvailableInfingements({
          id: 42,
          is_signed: false,
          is_sorted: true,
          page: 3,
          start_date: '5/3/2024',
        }),
      'GET /infringements-list?id=42&is_signed=0&is_sorted=0&page=3&start_date=5%2F3%2F2024',
    ],
    [
      'training documents for anybody',
      () =>
        reportServices.getTBTArchivePdfListWithFilters({ document_type: 'signed', for_me: 0, doc_type: 0 }),
      'GET /getUserDocuments/V2?document_type=signed&doc_type=0&page=1',
    ],
    [
      'gap analyses of all years',
      () => reportServices.getGapAnalysisReportListing(1, 'All', 'All'),
      'GET /gap_monthly_reports?page=1&',
    ],

    // Searches begin at a length, and go out encoded.
    ['a short search', () => vehicleService.getVehicles(1, 'AB'), 'GET /v3/vehicles?page=1&is_wheel_plan=1'],
    [
      'a search',
      () => vehicleService.getVehicles(1, 'A &'),
      'GET /v3/vehicles?page=1&is_wheel_plan=1&vehicle_number=A%20%26',
    ],
    [
      'an MOT look-up',
      () => vehicleService.getGovVehicleData('AB12 CDE', true),
      'GET /vehicle-gov-details?vehicle_no=AB12%20CDE&type=1',
    ],

    // Paths
    [
      'an id that came in a push message',
      () => driverService.getDriversDefectSingleReportsV3('7/../8?x'),
      'GET /v3/driver-defect-reports/7%2F..%2F8%3Fx',
    ],
    [
      'a driver’s day',
      () => driverService.getDriverTrackingList(5, '2025-03-07', '2025-03-07'),
      'GET /driver-tracking-list?driver_id=5&from_date=2025-03-07&to_date=2025-03-07',
    ],
    [
      'an older list',
      () => reportServices.getSignatoryNotDefectedReports(),
      'GET /reports?status=pending&page=1&type=not_defected',
    ],
    [
      'a picker’s drivers',
      () => signatoryService.getDriverssDropdown(7),
      'POST /drivers-dropdown?client_id=7',
    ],
    [
      'the company’s announcement',
      () => notificationService.getAppAnnouncements(),
      'GET /payment/alerts?client_id=7',
    ],

    // Forms send what is filled in.
    [
      'a changed driver',
      () => driverService.updateSignatoryDriver([['name', 'Ann']], 12),
      'POST /drivers/12?_method=put',
      [['name', 'Ann']],
    ],
    [
      'a changed vehicle',
      () =>
        vehiclesManagementService.updateSignatoryVehicle({
          id: 4,
          status: '',
          wheel_plan_id: '',
          make: '',
          color: 'red',
        }),
      'PUT /vehicles/4',
      { status: '', wheel_plan_id: '', color: 'red' },
    ],
    [
      'a changed trailer',
      () => trailersService.updateSignatoryTrailer({ id: 4, image: '', make: 'Krone', reasonText: '' }),
      'PUT /trailers/4',
      { make: 'Krone' },
    ],
    [
      'a closed defect without a readable photo',
      () => reportServices.closeSingleDriverCheckReport(3, 'Done', 'data:image/jpeg;base64,undefined'),
      'POST /update-report-detail-comments',
      { report_detail_id: 3, comments: 'Done', close_comment: 'yes' },
    ],
    [
      'a closed defect with its photo',
      () => reportServices.closeSingleDriverInstantCheckReport(3, 'Done', 'data:image/jpeg;base64,AA'),
      'POST /update-instant-report-detail-comments',
      { report_detail_id: 3, comments: 'Done', close_comment: 'yes', image: 'data:image/jpeg;base64,AA' },
    ],
  ])('%s', async (_, operation, ...request) => {
    await operation().catch(() => undefined);
    expect(network.sent.map(({ line, body }) => (body === undefined ? [line] : [line, body]))).toEqual([
      request,
    ]);
  });

  it('is nothing when a driver’s home asks for the managers’ announcement', async () => {
    switchAccount(account(11, { role: UserRole.Driver }));
    await expect(notificationService.getAppAnnouncements()).rejects.toBe(false);
    expect(network.sent).toEqual([]);
  });
});
