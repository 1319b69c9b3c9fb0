import { fireEvent, render, screen } from '@testing-library/react-native';

import type { ReportComment } from '@/records/reportComment';

import { InfringementMessageItem } from './InfringementMessageItem';

const message: ReportComment = {
  id: 1,
  comment: 'The M6 was closed',
  created_at: '2024-07-05T15:07:00.000Z',
  user: { id: 4, full_name: 'Mary Manager' },
  images: [{ image_url: 'https://media.test/m6.jpg' }],
};

test('names the sender of a message unless it is the user, and tells the time where the user is', () => {
  const { rerender } = render(<InfringementMessageItem item={message} isMeRightSide={false} />);
  expect(screen.getByText('Mary Manager')).toBeTruthy();
  expect(screen.getByText('5-Jul-2024')).toBeTruthy();
  expect(screen.getByText('4:07PM')).toBeTruthy();

  rerender(<InfringementMessageItem item={{ ...message, created_at: '' }} isMeRightSide />);
  expect(screen.queryByText('Mary Manager')).toBeNull();
  expect(screen.getByText('The M6 was closed')).toBeTruthy();
});

test('a press on a photo shows it large', () => {
  render(<InfringementMessageItem item={message} isMeRightSide />);
  expect(screen.queryByLabelText('Close')).toBeNull();
  fireEvent.press(screen.getByLabelText('Show picture'));
  fireEvent.press(screen.getByLabelText('Close'));
  expect(screen.queryByLabelText('Close')).toBeNull();
});
