import type { MonthlyReportData } from '@/records/monthlyReport';

import { buildMonthlyReportHtml } from './buildMonthlyReportHtml';

/** Monday 7 July 2025, half past midnight. In UTC it is still Sunday. */
const now = new Date(2025, 6, 7, 0, 30);
const [start, end] = [new Date(2025, 6, 1), new Date(2025, 6, 7)];

const textOf = (html: string) =>
  html
    .replace(/<style>[\s\S]*<\/style>/, '')
    .replace(/<[^>]+>/g, '|')
    .replace(/\|[|\s]*/g, '|');

const report = (data: Partial<MonthlyReportData>) =>
  textOf(buildMonthlyReportHtml({ status: 200, ...data }, start, end, now));

const vehicle = {
  vehicle_number: 'AB12 CDE',
  next_inspection: '07-Jul-2025',
  next_break_test: '13-Jul-2025',
  next_tax: '07-Jul-2025',
  next_mot: '06-Jul-2025',
  next_tacho_two_year_check: 'soon',
};

test('what falls due today is not overdue, and each list names what set its status', () => {
  const text = report({ vehicles: [vehicle] });
  expect(text).toContain('|No overdue TAX for any vehicle.|');
  expect(text).toContain('|Upcoming Road TAX for the following Vehicle:|AB12 CDE - 07-Jul-2025|Open|');
  expect(text).toContain('|MOT needs to be provided for the following vehicles:|AB12 CDE 06-Jul-2025|');
  expect(text).toContain('|No upcoming Tacho Calibration for any vehicle.|Closed|');
  expect(text).toContain('|All DDRs are closed.|Closed|');
  // The next week begins on Sunday.
  expect(text).toContain('following trailers and vehicles:|AB12 CDE|Open|');
});

test('trailers write their dates in two ways, and vehicles without an inspection have a PMI', () => {
  const text = report({
    vehicles: [{ ...vehicle, next_inspection: '', next_pmi: '05-Jul-2025', next_break_test: '01-Sep-2025' }],
    trailers: [
      { registration_number: 'FB03', next_pmi: '2025-07-14' },
      { registration_number: 'FB04', next_break_test: '01-Jul-2025' },
      { registration_number: 'FB05', next_pmi: '2025-07-20' },
    ],
  });
  expect(text).toContain('due for the next week for the following trailers and vehicles:|FB03|');
  expect(text).toContain(
    'Overdue PMI(s) and/or Brake Tests for the following trailers and vehicles:|AB12 CDE|FB04|Open|',
  );
});

test.each([
  ['are missing', {}],
  ['are null', JSON.parse('{"vehicles":null,"infringements":null,"lastCards":null,"dqcDrivers":null}')],
])('a company whose records %s has nothing open but what always is', (_, records) => {
  const text = report(records);
  expect(text).toContain('|No vehicles or trailers found|Closed|');
  expect(text).toContain('|No drivers have infringements from 01-07-2025 to 07-07-2025:|Closed|');
  expect(text.match(/\|Open\|/g)).toHaveLength(2);
});

test('downloads are late after 28 days', () => {
  const ago = (days: number) => now.getTime() / 1000 - days * 86400;
  const card = (cardHolderFirstName: string, days: number) => ({
    cardHolderFirstName,
    cardHolderSurName: 'Hartley',
    last_download_at: ago(days),
  });
  const text = report({ lastCards: [card('Tom', 27.9), card('Ann', 28)] });
  expect(text).toContain('28 days:|Ann Hartley last downloaded 09/06/2025|Open|');
  expect(text).not.toContain('Tom');
});

test('nothing that somebody wrote becomes part of the page', () => {
  const html = buildMonthlyReportHtml(
    {
      status: 200,
      refNo: '<script>alert(1)</script>',
      logoData: '"><img src=x onerror=alert(1)>',
      missingCard: ['<b>Tom'],
      missingMileage: {
        '<i>': [{ PreviousCardWithdrawTime: 'Friday, 07/03/2025, 10:15:00 AM', Difference: 12 }],
      },
    },
    start,
    end,
    now,
  );
  expect(html).not.toMatch(/<script|<img src=x|<b>Tom|<i>/);
  expect(html).toContain('&lt;b&gt;Tom');
  expect(html).toContain('&lt;i&gt; 07/03/2025 12 Km');
});
