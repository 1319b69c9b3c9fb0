import { exportNameOf, fileNameOf, safeFileName } from './fileNames';

test.each([
  ['../../system/hosts', '-..-system-hosts'],
  ['Report 05/03/2025 08:12', 'Report 05-03-2025 08-12'],
  ['C:\\scans\\a.pdf', 'C--scans-a.pdf'],
  ['..', 'document'],
])('%s becomes a name without a way elsewhere', (name, safe) => expect(safeFileName(name)).toBe(safe));

test.each([
  ['https://files.test/a/PMI%20sheet.pdf?token=a/b', 'PMI%20sheet.pdf'],
  ['https://files.test/a/', 'document'],
])('%s is saved as %s', (address, name) => expect(fileNameOf(address)).toBe(name));

test.each([
  ['a/Plan #3.xlsx', 'Plan #3.xlsx'],
  ['..\\..\\Plan.xlsx', 'Plan.xlsx'],
  ['plans/', 'export.xlsx'],
])('the export %s is saved as %s', (path, name) => expect(exportNameOf(path)).toBe(name));
