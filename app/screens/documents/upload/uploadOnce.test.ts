import { apiInstance } from '@/services/api/apiInstance';
import { fakeNetwork, type FakeAnswer } from '@/services/testing/fakeNetwork';

import { trailers } from '../owners/trailer';
import { uploadOnce } from './uploadOnce';

const network = fakeNetwork(apiInstance);

test.each<[string, FakeAnswer, string, boolean]>([
  ['whose answer was lost', 'no answer', '2024-06-10', true],
  ['that was lost itself', 'no answer', '2024-06-09', false],
  ['that was refused, beside another of that day', { status: 413, body: {} }, '2024-06-10', false],
])('a paper %s', async (_, answer, listed, isUploaded) => {
  const rows = [{ id: 1, service: 'mot', actual_mot: listed }];
  network.answer = ({ line }) => (line.startsWith('POST') ? answer : { body: { status: 200, data: rows } });
  const form = { Vehicles: 5, last_mot: '10/06/2024' };
  const upload = uploadOnce(trailers, { type: { services: ['mot'] }, form, parts: [], onProgress: () => {} });
  const outcome = upload.then(
    () => true,
    () => false,
  );
  expect(await outcome).toBe(isUploaded);
});
