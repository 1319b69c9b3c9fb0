import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { UserRole } from '@/constants/userRoles';
import { setActiveUserData } from '@/store/slices/authSlice';
import { store } from '@/store/store';

import { InvoiceBadge } from './InvoiceBadge';

const message = 'Invoice DRV-1 is overdue';
const note = /^Note: Prices have been slightly updated/;

test.each([
  ['the company’s own account', { role: UserRole.Client }, true, false],
  [
    'a manager who may see invoices',
    { role: UserRole.Signatory, signatory: { view_invoice: 1 } },
    true,
    true,
  ],
  ['one who may not', { role: UserRole.Signatory, signatory: { view_invoice: 0 } }, false, true],
])('%s is told what concerns the account', (_, user, seesInvoice, seesNote) => {
  const session = { user: { id: 1, ...user }, invoice_status: 'Overdue', invoice_message: message };
  store.dispatch(setActiveUserData(session as Parameters<typeof setActiveUserData>[0]));
  render(
    <Provider store={store}>
      <InvoiceBadge />
    </Provider>,
  );
  expect(Boolean(screen.queryByText(message))).toBe(seesInvoice);
  expect(Boolean(screen.queryByText(note))).toBe(seesNote);
});
