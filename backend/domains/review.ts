import { byId, ok, paged, refusal, refuseFields } from '../core/answers';
import { withinDays, write } from '../core/clock';
import { keepFile } from '../core/files';
import type { Call, Routes } from '../core/routes';
import type { World } from '../world';
import { fullName, type Account } from './accounts';
import { companyRecord } from './companies';
import { approval, notify } from './notifications';
import {
  driverName,
  driverOf,
  hasDefects,
  isDefect,
  titleOf,
  vehicleOf,
  visibleReports,
  type Report,
  type ReportLine,
} from './reports';

type Family = Report['family'];

type ListFilters = Partial<Record<'type' | 'status' | 'name' | 'start_date' | 'end_date', string>> &
  Partial<Record<'driver_id' | 'vehicle_id', string | number>>;

const same = (wanted: unknown, held: unknown) => !wanted || String(wanted) === String(held);

const reportList =
  (family: Family) =>
  ({ world, account, query, body }: Call<ListFilters>) => {
    const wanted = visibleReports(world, account, family).filter(report => {
      const driver = driverOf(world, report);
      return (
        Boolean(report.approvedBy) === (body.status === 'closed') &&
        (!body.type || hasDefects(report) === (body.type === 'defected')) &&
        same(body.driver_id, driver.driver?.id) &&
        same(body.vehicle_id, report.vehicleId) &&
        same(body.name, report.formName) &&
        withinDays(report.created, body.start_date, body.end_date)
      );
    });
    return paged(wanted, query.page, report => ({
      id: report.id,
      title: titleOf(world, report),
      pdf_name: titleOf(world, report),
      form_name: report.formName,
      timer: report.timer,
      driver_name: driverName(world, report),
      created_at: write(report.created, 'shownTime'),
    }));
  };

const signatureFields = ({ signatory }: Account) => ({
  digital_signature_image: signatory?.signature.split('/').pop(),
  digital_signature_image_url: signatory?.signature,
});

function reportHeader(world: World, report: Report) {
  const driver = driverOf(world, report);
  const approver = world.accounts.find(({ id }) => id === report.approvedBy);
  return {
    id: report.id,
    vehicle: { vehicle_number: vehicleOf(world, report).registration },
    created_at: write(report.created, 'shownTime'),
    updated_at: report.updated.toISOString(),
    driver: {
      user: { full_name: fullName(driver) },
      digital_signature_image_url: driver.driver?.signature ?? '',
    },
    form: { name: report.formName },
    trailer_no: report.trailer,
    odometer_reading: report.odometer,
    fuel_level: report.fuel || null,
    adblue_level: report.adBlue || null,
    timer: report.timer,
    client: companyRecord(byId(world.companies, driver.company_id, 'Company')),
    closed_by: approver ? { name: fullName(approver), signatory: signatureFields(approver) } : null,
  };
}

function detailOf(world: World, report: Report, line: ReportLine) {
  const closer = world.accounts.find(({ id }) => id === line.closedBy);
  return {
    id: line.id,
    report_id: report.id,
    action: line.action,
    status: line.isClosed ? 'closed' : 'pending',
    comments: line.comment,
    commented_by: closer ? { name: fullName(closer), signatory: signatureFields(closer) } : null,
    defect_closed_picture_path: line.closingPicture,
    ...(report.family === 'check'
      ? {
          question: {
            question_text: line.question,
            complete_question_text: line.detail ? `${line.question}<br/>${line.detail}` : line.question,
          },
          description: line.note,
          defect_picture: line.picture,
        }
      : { question: line.question, answer: line.note, defect_question_picture: line.picture }),
  };
}

const reportDetails =
  (family: Family) =>
  ({ world, account, query }: Call) => {
    const report = byId(visibleReports(world, account, family), query.report_id, 'Report');
    const lines = query.action === 'no' ? report.lines.filter(isDefect) : report.lines;
    return ok({
      report: reportHeader(world, report),
      details: lines.map(line => detailOf(world, report, line)),
    });
  };

function onlyManagers({ signatory }: Account) {
  if (!signatory) throw refusal(403, { status: 403, msg: 'Only transport managers may do this.' });
}

const closeDefect =
  (family: Family) =>
  ({ world, account, body }: Call<{ report_detail_id: number; comments: string; image?: string }>) => {
    onlyManagers(account);
    refuseFields({ comments: !body.comments && 'The comments field is required.' });
    const reports = visibleReports(world, account, family);
    const line = byId(
      reports.flatMap(({ lines }) => lines),
      body.report_detail_id,
      'Defect',
    );
    Object.assign(line, {
      isClosed: true,
      comment: body.comments,
      closedBy: account.id,
      closingPicture: keepFile(world, body.image),
    });
    return ok({}, { msg: 'Defect closed' });
  };

const approveReport =
  (family: Family) =>
  ({ world, account, body }: Call<{ report_id: number }>) => {
    onlyManagers(account);
    const report = byId(visibleReports(world, account, family), body.report_id, 'Report');
    if (report.lines.some(line => isDefect(line) && !line.isClosed))
      return { status: 400, message: 'Please close all defects first.' };
    Object.assign(report, { approvedBy: account.id, updated: world.clock.now() });
    notify(world, {
      ...approval(report, vehicleOf(world, report).registration, account.id),
      to: report.driverId,
    });
    return ok({}, { msg: 'Report approved' });
  };

export const reviewRoutes: Routes = {
  'POST /v3/signatory-reports': reportList('check'),
  'GET /v3/report-details': reportDetails('check'),
  'POST /update-report-detail-comments': closeDefect('check'),
  'POST /close-report': approveReport('check'),

  'POST /instant-signatory-reports': reportList('instant'),
  'GET /instnat-signatory-report-details': reportDetails('instant'),
  'POST /update-instant-report-detail-comments': closeDefect('instant'),
  'POST /close-instant-report': approveReport('instant'),

  /** The older lists, which have two kinds of parameters. */
  'GET /reports': call => {
    const type = call.query.type === 'not_defected' ? 'not-defected' : 'defected';
    const reports = reportList('check')({ ...call, body: { type, status: call.query.status } });
    return { ...ok({ reports }), pending_reports: reports };
  },
};
