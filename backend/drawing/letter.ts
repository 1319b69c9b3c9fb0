import { createPdf } from './pdf';

const brand = '#2c478b';

type LetterPeople = Record<'driver' | 'company' | 'manager', string>;

/** A letter from a company to one of its drivers. */
export function letterDocument(
  { driver, company, manager }: LetterPeople,
  title: string,
  paragraphs: string[],
): Buffer {
  const pdf = createPdf();
  pdf.box(0, 0, pdf.page.width, 8, brand);
  pdf.paragraph(company, { size: 14, colour: '#5b6678' });
  pdf.paragraph(title, { size: 22, bold: true, colour: brand });
  pdf.paragraph(`Dear ${driver},`, { size: 17 });
  for (const text of paragraphs) pdf.paragraph(text, { size: 17 });
  pdf.paragraph('Yours sincerely,', { size: 17 });
  pdf.paragraph(manager, { size: 17, bold: true });
  return pdf.toBuffer();
}
