import type { Company } from '../domains/companies';
import type { Invoice } from '../domains/invoices';
import { createPdf } from './pdf';

const brand = '#2c478b';
const grey = '#5b6678';
const pale = '#d5dae7';

const terms: [heading: string, text: string][] = [
  [
    '1. Who may use Drovik',
    'You may use this service while you work for, or manage, an operator that holds an account with us. Your sign-in is yours alone: do not let anybody else check, sign or submit in your name.',
  ],
  [
    '2. What you submit',
    'A vehicle check, a tyre or torque reading and an accident report are statements about the vehicle in front of you. You confirm with your signature that you carried out what you report. Your operator relies on it, and so may the enforcement authorities.',
  ],
  [
    '3. Your signature',
    'The signature that you draw in the app is stored and placed under the reports that you submit or approve. You can replace it at any time.',
  ],
  [
    '4. Where you are',
    'The app reads your position when you clock in and out, when you submit a report, and, if your operator tracks its drivers, while you are on duty. It is shown to your operator.',
  ],
  [
    '5. What we keep',
    'Reports are kept for at least fifteen months, as operators are obliged to. Your card details are kept while you work for the operator. You can ask us to delete your account from within the app.',
  ],
  [
    '6. When something goes wrong',
    'Drovik supports the operator’s own duties and does not replace them. If you find a dangerous defect, do not drive, whatever the app shows, and tell your transport manager at once.',
  ],
  ['7. Changes', 'We will ask you to accept these terms again when we change them.'],
];

/** A label, and what is said of it. */
export type Fact = [label: string, value: string];

export type Sheet = {
  /** Whose paper it is. */
  company: Pick<Company, 'name'> & Partial<Company>;
  title: string;
  facts?: Fact[];
  parts?: { heading?: string; text: string[] }[];
  /** Each part begins on a new page. */
  isBook?: boolean;
  /** The signature is an SVG. */
  signed?: { name: string; day?: string; signature?: string };
};

/** Any paper: a certificate, report, letter or text to read. */
export function drawSheet({ company, title, facts = [], parts = [], isBook, signed }: Sheet): Buffer {
  const pdf = createPdf();
  pdf.write({ text: company.name, size: 18, bold: true, colour: '#ffffff' });
  if (company.address) pdf.write({ text: company.address, size: 13, colour: '#ffffff' });
  pdf.ground(brand);
  pdf.skip(18);
  pdf.write({ text: title, size: 23, bold: true, colour: brand });
  pdf.skip(10);
  for (const [label, value] of facts.filter(([, said]) => said)) {
    pdf.line(pale);
    pdf.skip(8);
    pdf.write({ text: label, width: 112, colour: grey }, { text: value, left: 122, bold: true });
    pdf.skip(8);
  }
  if (facts.length) pdf.line(pale);
  parts.forEach(({ heading, text }, i) => {
    if (isBook && i) pdf.turnPage();
    else if (facts.length || i) pdf.skip(12);
    if (heading) {
      pdf.need(90);
      pdf.write({ text: heading, size: 17, bold: true });
      pdf.skip(4);
    }
    for (const paragraph of text) {
      pdf.write({ text: paragraph });
      pdf.skip(8);
    }
  });
  if (signed) {
    pdf.need(120);
    pdf.skip(14);
    if (signed.signature) pdf.picture(signed.signature, 52);
    pdf.line(grey);
    pdf.skip(6);
    pdf.write({ text: signed.name, bold: true });
    if (signed.day) pdf.write({ text: signed.day, colour: grey });
  }
  return pdf.toBuffer();
}

export const termsDocument = () =>
  drawSheet({
    company: { name: 'Drovik' },
    title: 'Terms and conditions',
    parts: terms.map(([heading, text]) => ({ heading, text: [text] })),
  });

export function invoiceDocument(invoice: Invoice, { name, address }: Company): Buffer {
  const price = Number(invoice.price);
  const net = price / 1.2;
  const pounds = (amount: number) => `£${amount.toFixed(2)}`;
  return drawSheet({
    company: { name: 'Drovik' },
    title: `Invoice ${invoice.invoice_number}`,
    facts: [
      ['Billed to', `${name}\n${address.replaceAll(', ', '\n')}`],
      ['Date', `${invoice.date}/${invoice.month}/${invoice.year}`],
      ['Status', invoice.payment_status.replace('_', ' ').toUpperCase()],
      [`${Math.round(net / 8.5)} vehicles`, `${pounds(net)} for the month`],
      ['VAT 20%', pounds(price - net)],
      ['Total', pounds(price)],
      ['Paid', pounds(Number(invoice.total_paid))],
      ['Balance', pounds(Number(invoice.remaining_balance))],
    ],
    parts: [{ text: ['Payment within 30 days of the date of the invoice. Thank you for your business.'] }],
  });
}
