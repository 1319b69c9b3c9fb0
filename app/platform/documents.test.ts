import { getDocumentAsync } from 'expo-document-picker';

import { pickDocuments } from './documents';

jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn() }));
jest.mock('expo-file-system', () => ({
  File: class {
    uri: string;
    constructor(uri: string) {
      this.uri = uri;
    }
    get name() {
      return this.uri.split('/').pop();
    }
    rename(name: string) {
      this.uri = `file:///cache/${name}`;
    }
  },
}));
jest.mock('./imageEditing', () => ({
  editPicture: async (uri: string) => {
    if (uri.includes('broken')) throw new Error('not a picture');
    return { uri: uri.replace('heic', 'jpg'), width: 1, height: 1 };
  },
}));

test('a second press while the picker is open picks nothing', async () => {
  const asset = { uri: 'file:///cache/1f.pdf', name: 'MOT: front/back.pdf', mimeType: 'application/pdf' };
  jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets: [asset as never] });
  const picks = await Promise.all([pickDocuments(), pickDocuments()]);
  const file = { uri: asset.uri, name: 'MOT- front-back.pdf', type: 'application/pdf' };
  expect(picks).toEqual([[file], []]);
  expect(await pickDocuments()).toEqual([file]);
});

test.each([
  ['an iPhone photo', '1f.heic', 'MOT.HEIC', 'image/heic', ['1f.jpg', 'MOT.jpg', 'image/jpeg']],
  [
    'one that can’t be read',
    'broken.heic',
    'MOT.HEIC',
    'image/heic',
    ['broken.heic', 'MOT.HEIC', 'image/heic'],
  ],
  [
    'a paper named by its day',
    '1f.2025',
    'MOT 05.03.2025',
    'application/pdf',
    ['1f.2025.pdf', 'MOT 05.03.2025.pdf', 'application/pdf'],
  ],
  ['a table', '1f', 'Fleet', 'text/csv', ['1f', 'Fleet', 'text/csv']],
])('%s is handed over as others can open it', async (_, copy, name, mimeType, [file, newName, type]) => {
  const asset = { uri: `file:///cache/${copy}`, name, mimeType };
  jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets: [asset as never] });
  expect(await pickDocuments()).toEqual([{ uri: `file:///cache/${file}`, name: newName, type }]);
});
