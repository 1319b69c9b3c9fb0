import { getDocumentAsync } from 'expo-document-picker';

import { pickDocuments } from './documents';

jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn() }));

test('a second press while the picker is open picks nothing', async () => {
  const asset = { uri: 'file:///cache/1f.pdf', name: 'MOT: front/back.pdf', mimeType: 'application/pdf' };
  jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets: [asset as never] });
  const picks = await Promise.all([pickDocuments(), pickDocuments()]);
  const file = { uri: asset.uri, name: 'MOT- front-back.pdf', type: 'application/pdf' };
  expect(picks).toEqual([[file], []]);
  expect(await pickDocuments()).toEqual([file]);
});
