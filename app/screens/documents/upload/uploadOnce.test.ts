import { apiInstance } from '@/services/api/apiInstance';
import { fakeNetwork, type FakeAnswer } from '@/services/testing/fakeNetwork';

import { drivers } from '../owners/driver';
import { driverTypes } from '../owners/driverTypes';
import { brakeTest } from '../owners/sharedTypes';
import { trailers } from '../owners/trailer';
import { isListed, uploadOnce } from './uploadOnce';

const network = fakeNetwork(apiInstance);
const days = { made: '10/06/2024', due: '21/07/2024' };
const later = { id: 1, service: 'Brake Test', actual_mot: '2024-06-10', next_mot: '2024-07-21' };
const first = { break_test_initial_last_date: '2024-06-10', break_test_initial_next_date: '2024-07-21' };

test.each<[string, FakeAnswer, listing: object, boolean]>([
  ['whose answer was lost', 'no answer', { data: [later] }, true],
  ['that is the first of its type', 'no answer', { initial_data: first }, true],
  ['that was lost itself', 'no answer', { data: [{ ...later, actual_mot: '2024-06-09' }] }, false],
  ['lost beside a rejected one of its day', 'no answer', { data: [{ ...later, next_mot: null }] }, false],
  ['that was refused, beside another of that day', { status: 413, body: {} }, { data: [later] }, false],
  ['that the body refuses, beside another of that day', { body: { code: 422 } }, { data: [later] }, false],
  ['that the body refuses in words, beside another', { body: { status: 'error' } }, { data: [later] }, false],
  ['that was saved though the body says otherwise', { body: { status: 500 } }, { data: [later] }, true],
  [
    'that was saved in spite of HTTP 500',
    { status: 500, body: { status: 'error' } },
    { data: [later] },
    true,
  ],
])('a paper %s', async (_, answer, listing, isUploaded) => {
  network.answer = ({ line }) => (line.startsWith('POST') ? answer : { body: { status: 200, ...listing } });
  const uploading = trailers.upload([]);
  const outcome = uploadOnce(uploading, () => isListed(trailers, 5, { type: brakeTest, ...days })).then(
    () => true,
    () => false,
  );
  expect(await outcome).toBe(isUploaded);
});

const typeOf = (name: string) => driverTypes.find(({ value }) => value === name)!;

test.each<[string, string, { made: string; due: string }, listing: object, boolean]>([
  [
    'a first card',
    'HIAB Card',
    { ...days, made: '' },
    { initial_data: { initial_hiab_expiry: '2024-07-21' } },
    true,
  ],
  ['an older first card', 'HIAB Card', days, { initial_data: { initial_hiab_expiry: '2024-07-21' } }, false],
  [
    'a training cycle',
    'CPC Card',
    days,
    {
      data: {
        documents: [
          { service: 'CPC Card', last_mot: '2024-06-10', document_cpc: { next_expiry: '2024-07-21' } },
        ],
      },
    },
    true,
  ],
])('%s of a driver', async (_, type, sent, listing, isThere) => {
  network.answer = () => ({ body: { status: 200, ...listing } });
  expect(await isListed(drivers, 14, { type: typeOf(type), ...sent })).toBe(isThere);
});
