import { write } from '../core/clock';
import { companyRecord } from '../domains/companies';
import { driverName, driverOf, titleOf, vehicleOf, type Report } from '../domains/reports';
import type { World } from '../world';
import { escaped } from './render';

const marks = { yes: '✓', no: '✗', 'n/a': 'n/a' };

/** A report as a page to print. All typed texts are escaped. */
export function reportPage(world: World, report: Report): string {
  const driver = driverOf(world, report);
  const company = companyRecord(world.companies.find(({ id }) => id === driver.company_id)!);
  const facts = {
    Driver: driverName(world, report),
    Vehicle: vehicleOf(world, report).registration,
    Trailer: report.trailer || '–',
    Date: write(report.created, 'shownTime'),
    Stage: report.formName,
    Mileage: `${report.odometer} km`,
  };
  const rows = report.lines.map(
    ({ question, action, note, picture }, i) => `<tr class="${action === 'no' ? 'defect' : ''}">
      <td>${i + 1}</td><td>${escaped(question)}</td><td>${marks[action]}</td>
      <td>${escaped(note)}${picture ? `<br><img src="${picture}" alt="">` : ''}</td></tr>`,
  );
  return `<!doctype html><html lang="en"><head><meta charset="utf-8"><title>${escaped(titleOf(world, report))}</title><style>
    body { font: 13px/1.45 Helvetica, Arial, sans-serif; color: #222b3a; margin: 24px; }
    header { display: flex; gap: 16px; align-items: center; background: #2c478b; color: #fff; padding: 14px; }
    header img { height: 64px; border-radius: 6px; } h1 { font-size: 18px; margin: 0; }
    dl { display: grid; grid-template-columns: repeat(3, 1fr); gap: 8px 16px; } dt { color: #5b6678; } dd { margin: 0; font-weight: bold; }
    table { border-collapse: collapse; width: 100%; } td, th { border: 1px solid #aeb9d6; padding: 6px; text-align: left; vertical-align: top; }
    th { background: #e8ecf6; } .defect td { background: #fdf0ee; } td img { max-width: 180px; margin-top: 6px; }
  </style></head><body>
    <header><img src="${company.user.profile_picture}" alt=""><div><h1>${escaped(company.company_name)}</h1>${escaped(company.address)}<br>${escaped(company.user.email)}</div></header>
    <dl>${Object.entries(facts)
      .map(([label, value]) => `<div><dt>${label}</dt><dd>${escaped(value)}</dd></div>`)
      .join('')}</dl>
    <table><tr><th>DN</th><th>Check</th><th>Result</th><th>Reason / driver notes</th></tr>${rows.join('')}</table>
  </body></html>`;
}
