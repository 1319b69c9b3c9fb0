import { convertFormDataAsync } from 'expo/src/winter/fetch/convertFormData';

import { toFetchForm } from './formData';

jest.mock('expo-file-system', () => ({
  File: class {
    bytes = async () => new TextEncoder().encode('JPEG');
  },
}));

// The phones' own `fetch` refused the form with the address of the file: no number plate was ever read there.
test('a photo goes through fetch on a phone', async () => {
  jest.requireActual('expo/src/winter/FormData').installFormDataPatch(FormData);
  const photo = { uri: 'file:///cache/1.jpg', name: 'plate.jpg', type: 'image/jpeg' };
  const { body } = await convertFormDataAsync(await toFetchForm([['upload', photo]]), 'edge');
  expect(new TextDecoder().decode(body)).toBe(
    '--edge\r\ncontent-disposition: form-data; name="upload"; filename="plate.jpg"\r\n' +
      'content-type: image/jpeg\r\n\r\nJPEG\r\n--edge--\r\n',
  );
});
