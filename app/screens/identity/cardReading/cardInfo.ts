import type { TextBlock } from '@/platform/textRecognition';

/** What was read on a card. Missing fields weren't found. */
export type CardInfo = {
  c_no?: string;
  /** "05-03-2031", or whatever was read there. */
  expiry?: string;
};

type Finder = (text: string, blocks: TextBlock[]) => string | undefined;

/** Looks for each field in all blocks. The last block with a value counts. */
function readBlocks(blocks: TextBlock[], finders: Partial<Record<keyof CardInfo, Finder>>): CardInfo {
  const info: CardInfo = {};
  for (const { text } of blocks) {
    const found = { expiry: finders.expiry?.(text, blocks), c_no: finders.c_no?.(text.trim(), blocks) };
    if (found.expiry) info.expiry = found.expiry;
    if (found.c_no) info.c_no = found.c_no;
  }
  return info;
}

const withoutSpace = (text: string) => text.replace(/\s/g, '');

/** Letters that occur on cards of that region, but not in numbers. */
const plainLetters: Record<string, string> = { ć: 'c', č: 'c', š: 's', ž: 'z', đ: 'd' };

const fixSpecialCharacters = (text: string) =>
  text.replace(/[ćčšžđ]/gi, letter => {
    const plain = plainLetters[letter.toLowerCase()];
    return letter === letter.toLowerCase() ? plain : plain.toUpperCase();
  });

/** Before the expiry date, every card has "4b.", which may be misread. */
const expiryLabels = ['4b.', '4b', 'Ab'];

const inFull = (year: string) => (year.length === 2 ? `20${year}` : year);

const findExpiry: Finder = text => {
  const label = expiryLabels.find(printed => text.includes(printed));
  if (!label) return undefined;
  const [, tail] = text.split(label);

  const date = /(\d{1,2})[.\-/\s](\d{1,2})[.\-/\s](\d{2,4})/.exec(tail);
  if (date) return [date[1].padStart(2, '0'), date[2].padStart(2, '0'), inFull(date[3])].join('-');

  const digits = tail.replace(/\D/g, '');
  if (digits.length < 6) return undefined;
  return [digits.slice(0, 2), digits.slice(2, 4), inFull(digits.slice(4, 8))].join('-');
};

/** British licence numbers have 16 characters, others 10 or 9. */
const licenceLengths = [16, 10, 9];

const findLicenceNumber: Finder = text => {
  const label = /^(n5\.|[56]\.?)/.exec(text)?.[0];
  if (!label) return undefined;
  const rest = fixSpecialCharacters(text.slice(label.length)).replace(/[^A-Z\d]/g, '');
  const length = licenceLengths.find(possible => rest.length >= possible);
  return length ? rest.slice(0, length) : undefined;
};

const tachoNumberLength = 16;

/** If the label is a block of its own, the number is in one of the last blocks. */
const findUnlabelledTachoNumber = (blocks: TextBlock[]) =>
  blocks
    .slice(-2)
    .reverse()
    .map(({ text }) => withoutSpace(text))
    .find(text => /^[A-Z\d]{16}$/.test(text));

const findTachoNumber: Finder = (text, blocks) => {
  if (text.startsWith('5b.')) return withoutSpace(text.slice(3)).slice(0, tachoNumberLength);
  if (!/^(5a\.|Sa\.|5b|S6\.|6a\.|6b)/.test(text)) return findUnlabelledTachoNumber(blocks);
  const [, below] = text.split('\n');
  if (!below) return undefined;
  return withoutSpace(below).slice(0, tachoNumberLength) || findUnlabelledTachoNumber(blocks);
};

const findCpcNumber: Finder = text => {
  if (!text.includes('5b')) return undefined;
  const rest = text.replace(/^[^\n]*?5b\./i, '');
  const number = fixSpecialCharacters(rest)
    .replace(/[^A-Za-z\d]/g, '')
    .slice(0, 10);
  return number.length >= 8 ? number : undefined;
};

const findBareNumber: Finder = text => (/^[A-Z\d]{8,12}$/.test(text) ? text : undefined);

export const extractDrivingLicenseInfo = (blocks: TextBlock[]) =>
  readBlocks(blocks, { expiry: findExpiry, c_no: findLicenceNumber });

export const extractTachoCardInfo = (blocks: TextBlock[]) =>
  readBlocks(blocks, { expiry: findExpiry, c_no: findTachoNumber });

/** For the front of a CPC card. */
export const extractCPCCardInfoForExpiry = (blocks: TextBlock[]) =>
  readBlocks(blocks, { expiry: findExpiry, c_no: findCpcNumber });

/** For the back of a CPC card. */
export const extractLicenseNumberInfo = (blocks: TextBlock[]) => readBlocks(blocks, { c_no: findBareNumber });
