import { PermissionsAndroid, Platform } from 'react-native';
import ReactNativeBlobUtil from 'react-native-blob-util';

import { downloadFileAnyFile } from './downloads';

jest.mock('react-native-blob-util', () => ({ fs: { dirs: {} }, config: jest.fn() }));
jest.mock('expo-media-library', () => ({}));
jest.mock('expo-print', () => ({}));

test('an old Android that may not save downloads is not asked to, which would end the app', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(28);
  jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('denied');
  await expect(downloadFileAnyFile('https://example.com/report.pdf')).rejects.toThrow('Download failed');
  expect(ReactNativeBlobUtil.config).not.toHaveBeenCalled();
});
