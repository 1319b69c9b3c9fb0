import { AxiosError } from 'axios';

import { ticketUploadClient } from '@/services/api';
import { helpCenterService } from '@/services/helpCenterService';
import { fakeNetwork, type FakeAnswer } from '@/services/testing/fakeNetwork';
import { colors } from '@/theme';

import { ticketFailureText } from './CreateTicketScreen/ticketForm';
import { ageText, getTicketStatus, getTicketStatusColor, resolutionText } from './tickets';

const created_at = '2025-03-01T10:00:00Z';

it.each([
  ['2025-03-03T14:14:03Z', '2 days, 4 hours, 14 minutes, 3 seconds', '2days, 254 minutes, 3 seconds'],
  ['2025-03-01T10:00:03.400Z', '3 seconds', ', 3 seconds'],
  ['2025-03-02T10:00:00Z', '1 days', '1days, '],
  ['2026-03-02T10:05:00Z', '366 days, 5 minutes', '1 years, 1days, 5 minutes'],
  [created_at, '', ''],
  ['', '', ''],
])('a ticket closed at %s took "%s"', (updated_at, age, resolution) => {
  expect(ageText({ created_at, updated_at })).toBe(age);
  expect(resolutionText({ created_at, updated_at })).toBe(resolution);
});

test('a status that is new to the app reads as one in work', () => {
  expect([getTicketStatus(7), getTicketStatusColor(7)]).toEqual(['On Going', colors.primary]);
});

describe('a ticket that isn’t taken', () => {
  const network = fakeNetwork(ticketUploadClient);

  it.each<[FakeAnswer, string]>([
    [{ status: 500, body: { msg: 'SQL' } }, 'Server error, please try again later.'],
    [{ status: 422, body: { msg: 'This driver has left' } }, 'This driver has left'],
    [{ status: 401, body: {} }, 'Something went wrong'],
    [{ body: { status: 422, data: { msg: 'Site is closed' } } }, 'Site is closed'],
    [{ text: '<html>Sign in to the WiFi</html>' }, 'No response from server, please check your connection.'],
    ['no answer', 'No response from server, please check your connection.'],
  ])('%j says "%s"', async (answer, text) => {
    network.answer = () => answer;
    const failure = await helpCenterService
      .createTicket([['details', 'Help']])
      .catch((reason: unknown) => reason);
    expect(ticketFailureText(failure)).toBe(text);
  });

  test('because it never went out', () => {
    expect(ticketFailureText(new TypeError('no such file'))).toBe('An unexpected error occurred.');
    expect(ticketFailureText(new AxiosError('timeout'))).toMatch(/^No response/);
  });
});
