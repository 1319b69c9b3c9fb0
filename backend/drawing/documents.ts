import type { Company } from '../domains/companies';
import type { Invoice } from '../domains/invoices';
import { createPdf } from './pdf';

const brand = '#2c478b';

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

export function termsDocument(): Buffer {
  const pdf = createPdf();
  pdf.box(0, 0, pdf.page.width, 8, brand);
  pdf.paragraph('Terms and conditions', { size: 22, bold: true, colour: brand });
  pdf.paragraph('For drivers and transport managers who use Drovik', { size: 14, colour: '#5b6678' });
  for (const [heading, text] of terms) {
    pdf.paragraph(heading, { size: 19, bold: true });
    pdf.paragraph(text, { size: 17 });
  }
  return pdf.toBuffer();
}

export function invoiceDocument(invoice: Invoice, company: Company): Buffer {
  const pdf = createPdf();
  const { margin, width } = pdf.page;
  const right = width - margin;
  const grey = { colour: '#5b6678' };
  pdf.box(0, 0, width, 96, brand);
  pdf.text('Drovik', margin, 34, { size: 26, bold: true, colour: '#ffffff' });
  pdf.text('INVOICE', right, 40, { size: 16, bold: true, colour: '#ffffff', align: 'right' });

  pdf.text('Billed to', margin, 128, grey);
  [company.name, ...company.address.split(', ')].forEach((line, i) =>
    pdf.text(line, margin, 144 + i * 15, { size: 11, bold: i === 0 }),
  );
  const facts = [
    ['Invoice number', invoice.invoice_number],
    ['Date', `${invoice.date}/${invoice.month}/${invoice.year}`],
    ['Status', invoice.payment_status.replace('_', ' ').toUpperCase()],
  ];
  facts.forEach(([label, value], i) => {
    pdf.text(label, 350, 128 + i * 18, grey);
    pdf.text(value, right, 128 + i * 18, { bold: true, align: 'right' });
  });

  const price = Number(invoice.price);
  const net = price / 1.2;
  const vehicles = Math.round(net / 8.5);
  pdf.box(margin, 232, width - 2 * margin, 24, '#e8ecf6');
  pdf.text('Description', margin + 10, 239, { bold: true });
  pdf.text('Amount', right - 10, 239, { bold: true, align: 'right' });
  pdf.text(`Vehicle compliance, ${vehicles} vehicles, one month`, margin + 10, 270);
  pdf.text(`£${net.toFixed(2)}`, right - 10, 270, { align: 'right' });
  pdf.box(margin, 294, width - 2 * margin, 0.7, '#aeb9d6');

  const sums: [string, number, boolean?][] = [
    ['VAT 20%', price - net],
    ['Total', price, true],
    ['Paid', Number(invoice.total_paid)],
    ['Balance', Number(invoice.remaining_balance), true],
  ];
  sums.forEach(([label, amount, bold], i) => {
    pdf.text(label, 400, 308 + i * 20, { bold });
    pdf.text(`£${amount.toFixed(2)}`, right - 10, 308 + i * 20, { bold, align: 'right' });
  });
  pdf.moveTo(420);
  pdf.paragraph('Payment within 30 days of the date of the invoice. Thank you for your business.', grey);
  return pdf.toBuffer();
}

/** A certificate, report or inspection sheet: a list of facts, and maybe a text. */
export function paperDocument(title: string, facts: [label: string, value: string][], text = ''): Buffer {
  const pdf = createPdf();
  const { margin, width } = pdf.page;
  pdf.box(0, 0, width, 8, brand);
  pdf.paragraph(title, { size: 22, bold: true, colour: brand });
  const top = pdf.at() + 10;
  facts.forEach(([label, value], i) => {
    pdf.text(label, margin, top + i * 26, { size: 12, colour: '#5b6678' });
    pdf.text(value, margin + 170, top + i * 26, { size: 12, bold: true });
  });
  if (text) {
    pdf.moveTo(top + facts.length * 26 + 10);
    pdf.paragraph(text, { size: 17 });
  }
  return pdf.toBuffer();
}

/** A document to read. Each part begins on a new page. */
export function readingDocument(title: string, parts: { heading: string; text: string[] }[]): Buffer {
  const pdf = createPdf();
  pdf.box(0, 0, pdf.page.width, 8, brand);
  pdf.paragraph(title, { size: 24, bold: true, colour: brand });
  parts.forEach(({ heading, text }, i) => {
    if (i) pdf.turnPage();
    pdf.paragraph(heading, { size: 19, bold: true });
    for (const paragraph of text) pdf.paragraph(paragraph, { size: 17 });
  });
  return pdf.toBuffer();
}
