import { applicantsText, ownStatusOf, shortDescription, statusOf } from './jobTexts';

test.each([
  [{ status: 0, closed_date: null }, 'Closed', 'Closed'],
  // Closes in the future: lists already say "Closed", while the job's own screen still takes applications.
  [{ status: 1, closed_date: '2025-08-01' }, 'Closed', 'Active'],
  [{ status: 1 }, 'Closed', 'Active'],
  [{ status: 2, closed_date: null }, 'Inactive', 'Unknown'],
  [{ status: 1, closed_date: null }, 'Active', 'Active'],
])('a job with %j is listed as %s and opens as %s', (job, listed, opened) => {
  const advert = { id: 5, title: 'Night driver', ...job };
  expect([statusOf(advert).word, ownStatusOf(advert).word]).toEqual([listed, opened]);
});

test('an advert without a description or a count of applicants can be drawn', () => {
  const advert = { id: 5, title: 'Night driver', description: null };
  expect([shortDescription(advert), applicantsText(null)]).toEqual([null, '0 applicants']);
});
