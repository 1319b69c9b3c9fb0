import { apiInstance } from '../api/apiInstance';
import { fakeNetwork, type FakeAnswer } from '../testing/fakeNetwork';
import { documentService } from './';

const network = fakeNetwork(apiInstance);

const upload = () => documentService.postUploadTrailerDocumentCenter([['services', 'mot']]);
const replacement = () => documentService.updateTrailerDocumentCenterDoc([['reason', 'Blurred']]);
const driverReplacement = () => documentService.updateDriverDocumentCenterFollowDoc([['reason', 'Blurred']]);
const listing = () => documentService.getTrailerDocumentCenterDocs(1);

test.each<[string, () => Promise<unknown>, FakeAnswer, boolean]>([
  ['an upload', upload, { body: { message: 'Uploaded' } }, true],
  ['an upload refused in its body', upload, { body: { status: 422, data: [] } }, false],
  ['an upload refused by its code', upload, { body: { status: 200, code: 422 } }, false],
  ['an upload answered 201', upload, { status: 201, body: {} }, false],
  ['an upload without an answer', upload, 'no answer', false],
  ['a replacement with a code', replacement, { body: { code: 200 } }, true],
  ['a replacement that says nothing', replacement, { body: { message: 'Hello' } }, false],
  ['a replacement that says it in a text', replacement, { body: { status: '200' } }, false],
  ['the same of a driver', driverReplacement, { body: { status: '200' } }, true],
  ['a listing that says it in a text', listing, { body: { status: '200' } }, true],
  ['a listing that failed', listing, { body: { status: 500, data: [] } }, false],
])('takes %s for what it is', async (_, ask, answer, isDone) => {
  network.answer = () => answer;
  const outcome = await ask().then(
    () => true,
    () => false,
  );
  expect(outcome).toBe(isDone);
});

test('a listing names its event before the page, and no event where there is none', async () => {
  network.sent = [];
  network.answer = () => ({ body: { status: 200 } });
  await documentService.getDocumentCenterDocs(1, 'Brake Test');
  await documentService.getDocumentCenterDocs(1, undefined, 3);
  expect(network.sent.map(({ line }) => line)).toEqual([
    'GET /v3/vehicle-document-center/1?event=Brake%20Test&page=1',
    'GET /v3/vehicle-document-center/1?page=3',
  ]);
});
