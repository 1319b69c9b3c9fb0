import { act } from 'react';

import { showAlert } from '@/platform/dialogs';

import { AlertHost } from './AlertHost';

jest.unmock('@/platform/dialogs');

const { createRoot } = require('react-dom/client');
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
// The tests' browser doesn't know `showModal`.
HTMLDialogElement.prototype.showModal = jest.fn();

const shown = () => document.querySelector('[role=alertdialog]')?.textContent;
const press = (label: string) =>
  act(async () => document.querySelector<HTMLElement>(`[aria-label="${label}"]`)?.click());

test('alerts wait for each other, and each answer runs its own action', async () => {
  const remove = jest.fn();
  const page = document.body.appendChild(document.createElement('div'));
  await act(async () => createRoot(page).render(<AlertHost />));
  await act(async () => {
    showAlert('Delete?', 'It is gone then.', [{ text: 'Keep' }, { text: 'Delete', onPress: remove }]);
    showAlert('Offline');
  });
  expect(shown()).toBe('Delete?It is gone then.KeepDelete');

  await press('Delete');
  expect(remove).toHaveBeenCalledTimes(1);
  expect(shown()).toBe('OfflineOK');

  await press('OK');
  expect(shown()).toBeUndefined();
});
