import type { Page } from '@playwright/test';

import { signIn } from './app';

/** Goes to the later documents of a vehicle. */
export async function openVehicleDocuments(page: Page) {
  await signIn(page, 'client');
  for (const name of ['Menu', 'Document Centre', 'Vehicle', 'View', 'Select Vehicle', 'YJ21 KLM'])
    await page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click();
  await page.getByRole('tab', { name: 'Followup Documents' }).click();
}
