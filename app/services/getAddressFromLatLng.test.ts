import { getAddressFromLatLng } from './getAddressFromLatLng';

const ask = jest.spyOn(globalThis, 'fetch');
const answer =
  (body: string, status = 200) =>
  () =>
    Promise.resolve(new Response(body, { status }));

test.each([
  ['Hull Road, York', answer('{"display_name":"Hull Road, York"}')],
  ['Address not found', answer('{"error":"Unable to geocode"}')],
  ['Error loading address', answer('<html>')],
  ['Error loading address', answer('{}', 429)],
  ['Error loading address', () => Promise.reject(new TypeError('Network request failed'))],
])('says "%s"', async (text, respond) => {
  ask.mockImplementation(respond);
  expect(await getAddressFromLatLng(53.8, '-1.5')).toBe(text);
});

test.each([undefined, '', 0, '0', '-'])('asks nothing without a latitude, as in %j', async lat => {
  ask.mockClear();
  expect(await getAddressFromLatLng(lat, -1.5)).toBe('No address available');
  expect(ask).not.toHaveBeenCalled();
});
