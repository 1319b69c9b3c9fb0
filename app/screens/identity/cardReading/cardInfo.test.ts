import {
  extractCPCCardInfoForExpiry,
  extractDrivingLicenseInfo,
  extractLicenseNumberInfo,
  extractTachoCardInfo,
} from './cardInfo';

const extractors = {
  licence: extractDrivingLicenseInfo,
  tacho: extractTachoCardInfo,
  'CPC front': extractCPCCardInfoForExpiry,
  'CPC back': extractLicenseNumberInfo,
};

test.each<[keyof typeof extractors, string[], object]>([
  ['licence', ['4a. 01.02.2021 4b. 01.02.2031'], { expiry: '01-02-2031' }],
  ['licence', ['4b. 5/3/31'], { expiry: '05-03-2031' }],
  ['licence', ['4b.05032031'], { expiry: '05-03-2031' }],
  ['licence', ['Ab 050331'], { expiry: '05-03-2031' }],
  ['licence', ['4b. 05.03.203'], { expiry: '05-03-203' }],
  ['licence', ['4b. DVLA 4b. 05.03.2031'], {}],
  ['licence', ['Abbey Road 17'], {}],
  ['licence', ['4b. 05.03.2031', '4b. 06.03.2031', '4b.'], { expiry: '06-03-2031' }],
  ['licence', ['5. ABCDE 6A2B3C XY9ZZ 01'], { c_no: 'ABCDE6A2B3CXY9ZZ' }],
  ['licence', ['5. AB12C34D56E7'], { c_no: 'AB12C34D56' }],
  ['licence', ['n5. Č12345678'], { c_no: 'C12345678' }],
  ['licence', ['5 AB12C34D'], {}],
  ['tacho', ['5b. DB12 C345 D678 E901'], { c_no: 'DB12C345D678E901' }],
  ['tacho', ['5a. X\nDB12 A345 B678 C901'], { c_no: 'DB12A345B678C901' }],
  ['tacho', ['5b. AA11BB22CC33DD44', 'bar', 'DB12A345B678C901'], { c_no: 'DB12A345B678C901' }],
  // A label without a number after it doesn't remove the number.
  ['tacho', ['DB12A345B678C901', '5b.'], { c_no: 'DB12A345B678C901' }],
  ['tacho', ['5a. X', 'foot'], {}],
  ['CPC front', ['4b. 05.03.2031', '5b. A1B2C3D4E5F6'], { expiry: '05-03-2031', c_no: 'A1B2C3D4E5' }],
  ['CPC front', ['5b A12 B34'], { c_no: '5bA12B34' }],
  ['CPC front', ['5b. A12 B34'], {}],
  ['CPC back', ['AB12C345', 'ab12c345', 'AB12 C345'], { c_no: 'AB12C345' }],
  ['CPC back', [], {}],
])('%s %j gives %j', (card, texts, info) => {
  expect(extractors[card](texts.map(text => ({ text })))).toStrictEqual(info);
});
