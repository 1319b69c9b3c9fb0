import type { Page } from '@playwright/test';

import { press, signIn } from './app';

/** Opens the later documents of a vehicle. */
export async function openVehicleDocuments(page: Page) {
  await signIn(page, 'client');
  await press(page, 'Menu', 'Document Centre', 'Vehicle', 'View', 'Select Vehicle', 'YJ21 KLM');
  await page.getByRole('tab', { name: 'Followup Documents' }).click();
}
