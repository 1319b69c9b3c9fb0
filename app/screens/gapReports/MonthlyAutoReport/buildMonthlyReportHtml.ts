import { differenceInCalendarDays } from 'date-fns';

import { appConstants } from '@/constants/appConstants';
import type { MonthlyReportData } from '@/records/monthlyReport';
import { readDate, writeDate } from '@/utils/dates';
import { escapeHtml } from '@/utils/escapeHtml';

/** `details` is HTML, with all texts escaped. */
type Row = { kpi?: string; details: string; status: string };

const openIf = (isOpen: boolean, closed = 'Closed') => (isOpen ? 'Open' : closed);
const bold = (text: string) => `<p><b>${escapeHtml(text)}</b></p>`;
const say = (text: string) => `<p>${escapeHtml(text)}</p>`;
const listed = (texts: string[]) => `<ul>${texts.map(text => `<li>${escapeHtml(text)}</li>`).join('')}</ul>`;
const dayOf = (date: Date) => writeDate(date, 'dd-MM-yyyy');

type DueText = string | null | undefined;

/** Vehicles have dates like "07-Mar-2025", trailers also like "2025-03-07". */
const readDue = (text: DueText) => readDate(text, 'dd-MMM-yyyy') ?? readDate(text, 'yyyy-MM-dd');

function dueRules(today: Date) {
  const daysUntil = (text: DueText) => {
    const date = readDue(text);
    return date && differenceInCalendarDays(date, today);
  };
  // The next week: seven days from the first Sunday after today.
  const untilSunday = 7 - today.getDay();
  const isWithin = (text: DueText, first: number, last: number) => {
    const days = daysUntil(text);
    return days !== undefined && days >= first && days <= last;
  };
  return {
    isOverdue: (text: DueText) => isWithin(text, -Infinity, -1),
    isUpcoming: (text: DueText) => isWithin(text, 0, Infinity),
    isNextWeek: (text: DueText) => isWithin(text, untilSunday, untilSunday + 6),
  };
}

type Vehicle = NonNullable<MonthlyReportData['vehicles']>[number];
type DueDate = 'next_inspection' | 'next_break_test' | 'next_tax' | 'next_mot' | 'next_tacho_two_year_check';

/** A kind of due date, for which the report lists overdue, missing and coming ones. */
type DueKind = {
  kpi: string;
  name: string;
  field: DueDate;
  upcoming: string;
  /** Stands between a vehicle and its coming date. */
  dash?: string;
  /** Coming dates count as open, too. */
  isOpenAhead?: boolean;
};

const dueKinds: DueKind[] = [
  { kpi: 'Road TAX', name: 'TAX', field: 'next_tax', upcoming: 'Road TAX', dash: ' - ', isOpenAhead: true },
  { kpi: 'MOT', name: 'MOT', field: 'next_mot', upcoming: 'MOT' },
  {
    kpi: 'Tacho Calibration',
    name: 'Tacho Calibration',
    field: 'next_tacho_two_year_check',
    upcoming: 'Tacho Calibration',
  },
];

/** "07/03/2025" for "Friday, 07/03/2025, 10:15:00 AM". */
const withoutTime = (text = '') =>
  text
    .replace(/^[A-Za-z]+,\s*/, '')
    .replace(/,\s*\d{1,2}:\d{2}:\d{2}\s*([AP]M)?/i, '')
    .trim();

const longestDownloadDays = 27;
const dayMs = 86_400_000;

/** Builds the report: how an operator's roadworthiness is graded, and what is due or missing, for a period. */
export function buildMonthlyReportHtml(
  answer: MonthlyReportData,
  start: Date,
  end: Date,
  now = new Date(),
): string {
  // Lists may be null, which means empty.
  const isGiven = ([, value]: [string, unknown]) => value !== null;
  const data = Object.fromEntries(Object.entries(answer).filter(isGiven)) as MonthlyReportData;
  const { vehicles = [], trailers = [], missingCard = [], lastCards = [], vudata = [] } = data;
  const { isOverdue, isUpcoming, isNextWeek } = dueRules(now);
  const period = `${dayOf(start)} to ${dayOf(end)}`;

  /** Vehicles with a missing or past date, each with a text. */
  function overdue(field: DueDate, missing: string, between: string) {
    const isListed = (vehicle: Vehicle) => !vehicle[field] || isOverdue(vehicle[field]);
    return vehicles
      .filter(isListed)
      .map(vehicle =>
        vehicle[field]
          ? `${vehicle.vehicle_number}${between}${vehicle[field]}`
          : `${vehicle.vehicle_number} missing initial ${missing}`,
      );
  }
  const listOr = (texts: string[], heading: string, none: string) =>
    texts.length ? say(heading) + listed(texts) : say(none);

  const inspections = overdue('next_inspection', 'PMI', ' for the month of ');
  const brakeTests = overdue('next_break_test', 'Brake Test', ' for the month of ');

  function dueRow({ kpi, name, field, upcoming, dash = ' ', isOpenAhead }: DueKind): Row {
    const late = overdue(field, name === 'TAX' ? 'Tax' : name, ' ');
    const next = vehicles
      .filter(vehicle => isUpcoming(vehicle[field]))
      .map(vehicle => `${vehicle.vehicle_number}${dash}${vehicle[field]}`);
    return {
      kpi,
      details:
        bold(`Overdue ${name}:`) +
        listOr(
          late,
          `${name} needs to be provided for the following vehicles:`,
          `No overdue ${name} for any vehicle.`,
        ) +
        bold('Upcoming:') +
        listOr(
          next,
          `Upcoming ${upcoming} for the following Vehicle:`,
          `No upcoming ${upcoming} for any vehicle.`,
        ),
      status: openIf(late.length > 0 || Boolean(isOpenAhead && next.length)),
    };
  }

  const mileage = Object.entries(data.missingMileage ?? {}).filter(([, gaps]) => gaps.length > 0);
  const gapsOf = ([label, gaps]: (typeof mileage)[number]) =>
    listed(gaps.map(gap => `${label} ${withoutTime(gap.PreviousCardWithdrawTime)} ${gap.Difference} Km`));

  const roadworthiness: Row[] = [
    {
      kpi: 'DDR',
      details: say(inspections.length ? 'Some DDRs need to close.' : 'All DDRs are closed.'),
      status: openIf(inspections.length > 0),
    },
    {
      kpi: 'PMIs & BTs Overdue',
      details:
        bold('Overdue PMI’s:') +
        listOr(
          inspections,
          'PMI’s need to be provided for the following vehicles:',
          'No PMI overdue for any vehicle.',
        ) +
        bold("Overdue BT's:") +
        listOr(
          brakeTests,
          'BT’s needs to be provided for the following vehicles:',
          'No BT overdue for any vehicle.',
        ) +
        bold('Additionally:') +
        listed([
          'Updated about the PMIs, have you addressed it with your maintenance provider to mention tyre age, laden or unladen condition and action taken on rectified defects.',
          'Discuss with the maintenance provider to mention the full garage name and address on the PMI sheet.',
        ]),
      status: openIf(inspections.length + brakeTests.length > 0),
    },
    ...dueKinds.map(dueRow),
    {
      kpi: 'Missing Mileage',
      details: mileage.length
        ? say(`Following is the missing mileage from ${period}:`) + mileage.map(gapsOf).join('')
        : say(`No missing mileage found from ${period}.`),
      status: openIf(mileage.length > 0),
    },
  ];

  const offenders = Object.entries(data.infringements ?? {}).filter(([, all]) => all.length > 0);
  const withoutCard = missingCard.length
    ? say('Driver card information is missing for the following drivers:') + listed(missingCard)
    : '';
  /** Vehicles and trailers of which one of the two dates fits. */
  const among = (isSo: (text: DueText) => boolean) => [
    ...vehicles
      .filter(({ next_inspection, next_pmi, next_break_test }) =>
        [next_inspection || next_pmi, next_break_test].some(isSo),
      )
      .map(({ vehicle_number }) => vehicle_number),
    ...trailers
      .filter(({ next_pmi, next_break_test }) => [next_pmi, next_break_test].some(isSo))
      .map(({ registration_number }) => registration_number),
  ];
  const [dueNextWeek, pastDue] = [among(isNextWeek), among(isOverdue)];
  const work = [
    [dueNextWeek, 'PMI(s) and/or Brake Test due for the next week for the following trailers and vehicles:'],
    [pastDue, 'Overdue PMI(s) and/or Brake Tests for the following trailers and vehicles:'],
  ] as const;

  const nextDue: Row[] = [
    { kpi: 'Driver events', details: say('Need Assessments for all drivers.'), status: 'Open' },
    {
      kpi: 'Driver disciplinary',
      details:
        (offenders.length
          ? say(`Following drivers have infringements from ${period}:`) +
            listed(offenders.map(([driver]) => driver))
          : say(`No drivers have infringements from ${period}:`)) + withoutCard,
      status: openIf(offenders.length + missingCard.length > 0),
    },
    {
      kpi: 'PMI(s) and/or Brake Test',
      details:
        work
          .filter(([names]) => names.length)
          .map(([names, heading]) => say(heading) + listed(names))
          .join('') || listed(['No vehicles or trailers found']),
      status: openIf(dueNextWeek.length + pastDue.length > 0),
    },
  ];

  const needs = (heading: string, drivers: string[] = [], listedText: string, none: string): Row => ({
    details: bold(heading) + (drivers.length ? (listedText && say(listedText)) + listed(drivers) : say(none)),
    status: openIf(drivers.length > 0, 'Close'),
  });
  const toSign = (drivers?: string[]) => drivers?.map(name => `${name} need to sign.`);
  const required = (heading: string, what: string, drivers?: string[]) =>
    needs(
      heading,
      drivers,
      `${what} is required for the following drivers:`,
      `${what} is not required for any driver.`,
    );

  /** Downloads that are too old. */
  const lateAmong = <Download>(all: Download[], secondsOf: (download: Download) => number) =>
    all.filter(each => Math.floor((now.getTime() - secondsOf(each) * 1000) / dayMs) > longestDownloadDays);
  const downloaded = (seconds: number) =>
    `last downloaded ${writeDate(new Date(seconds * 1000), 'dd/MM/yyyy')}`;
  const lateCards = lateAmong(lastCards, card => card.last_download_at);
  const lateUnits = lateAmong(vudata, unit => unit.currentDateTime);

  const furtherIssues: Row[] = [
    {
      kpi: 'Gap analysis',
      details: say(
        'The Driver Tracker Gap analysis still shows missing documents for the following drivers:',
      ),
      status: '',
    },
    needs('Induction:', toSign(data.inductionDrivers), '', 'No inductions need to be signed.'),
    needs('TBTs & POLICIES:', toSign(data.tbtDrivers), '', 'No TBTs & policies need to be signed.'),
    {
      details:
        bold('Retorque Report:') +
        listed([
          'Do Torque reports record on the Drovik app too.',
          'How to complete Torque reports record on Drovik there is the link',
          appConstants.videoChannelPage,
        ]),
      status: 'Open',
    },
    required('RTW Document:', 'RTW', data.immigrantDrivers),
    required('NINO:', 'NINO', data.ninoDrivers),
    required('DQC:', 'DQC', data.dqcDrivers),
    required('DRIVER TACHO CARD:', 'Tacho card', data.tachoDrivers),
    required('DRIVER LICENCE CARD:', 'Licence card', data.licenceDrivers),
    {
      details:
        bold('Transport Manager checks:') + say('Transport Manager checks need to done on Drovik App.'),
      status: data.tmChecks || 'Closed',
    },
    {
      kpi: 'Driver card downloads:',
      details:
        say('Following Drivers need to download their data asap legal period for download is 28 days:') +
        (lastCards.length
          ? listed(
              lateCards.map(
                card =>
                  `${card.cardHolderFirstName} ${card.cardHolderSurName} ${downloaded(card.last_download_at)}`,
              ),
            )
          : say('No drivers need to download data.')) +
        withoutCard,
      status: openIf(lateCards.length > 0),
    },
    {
      kpi: 'VU data download:',
      details:
        say('All Units are Downloaded in the legal period for download is 28 days. days:') +
        (vudata.length
          ? listed(
              lateUnits.map(unit => `${unit.vehicleRegistrationNumber} ${downloaded(unit.currentDateTime)}`),
            )
          : say('No units need to be downloaded.')),
      status: openIf(lateUnits.length > 0),
    },
  ];

  const { company_name, user, transport_manager } = data.client ?? {};
  const facts = [
    ['Title:', 'Gap Analysis Status Report'],
    ['Customer:', company_name],
    ['Author:', transport_manager?.[0]?.user?.full_name || user?.name],
    ['Approved By:', user?.full_name],
    ['Issue Date:', dayOf(now)],
    ['Covering Period:', `${dayOf(start)} - ${dayOf(end)}`],
  ];

  return `<!doctype html>
<html lang="en"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<style>${look}</style></head><body>
<table class="head">
<colgroup><col span="4" width="8%"><col span="2" width="34%"></colgroup>
<tr><td colspan="4" rowspan="7">${data.logoData ? `<img alt="Profile Picture" src="data:image/jpeg;base64,${escapeHtml(data.logoData)}">` : ''}</td>
<td colspan="2" class="reference">${escapeHtml(data.refNo)}CD/TF/011</td></tr>
${facts.map(([label, value]) => `<tr><td>${escapeHtml(label)}</td><td>${escapeHtml(value)}</td></tr>`).join('\n')}
</table>
<ol>
${section('ROADWORTHINESS:', 'This part of the report focuses on your roadworthiness and compliance with licence undertakings to keep vehicles in a serviceable condition:', roadworthiness)}
${section('NEXT DUE ACTIVITIES:', 'This part of the report focuses on essential activities that are due in the next week:', nextDue)}
${section('ADDITIONAL ISSUES:', 'This part of the report focuses on additional issues that require your attention.', furtherIssues)}
</ol>
</body></html>`;
}

const section = (heading: string, introduction: string, rows: Row[]) => `<li><b>${heading}</b>
<p>${introduction}</p>
<table><colgroup><col width="27%"><col span="4"><col width="19%"></colgroup>
<tr><th>KPI</th><th colspan="4">DETAILS</th><th>STATUS</th></tr>
${rows.map(({ kpi, details, status }) => `<tr><td><b>${escapeHtml(kpi)}</b></td><td colspan="4">${details}</td><td>${escapeHtml(status)}</td></tr>`).join('\n')}
</table></li>`;

const look = `
* { font-family: Roboto, sans-serif; font-size: 10px; }
table { width: 100%; table-layout: fixed; border-collapse: collapse; }
td, th { padding: 5px; border: 1px solid black; overflow-wrap: anywhere; }
.head td { font-size: 12px; font-weight: bold; text-align: center; }
.head img { width: 80px; height: 80px; }
.head .reference { color: white; background: #0f7a60; }
li { margin-top: 5%; }
ol { padding-left: 16px; }
ul { padding-left: 14px; }
ul li { margin-top: 0; }`;
