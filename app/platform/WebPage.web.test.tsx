import { act } from 'react';

import { WebPage } from './WebPage';

const { createRoot } = require('react-dom/client');
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

test.each([
  { page: { html: '<p>Chart</p>' }, keepsItsStorage: false },
  { page: { address: '/planner' }, keepsItsStorage: false },
  { page: { address: 'https://maps.example.test/live' }, keepsItsStorage: true },
  { page: { address: 'javascript:alert(1)' }, keepsItsStorage: false },
  { page: { address: 'data:text/html,hello' }, keepsItsStorage: false },
])('$page is kept apart from the app', async ({ page, keepsItsStorage }) => {
  const element = document.createElement('div');
  await act(async () => createRoot(element).render(<WebPage label="Page" {...page} />));
  const rights = element.querySelector('iframe')?.getAttribute('sandbox')?.split(' ');
  expect(rights).toContain('allow-scripts');
  expect(rights?.includes('allow-same-origin')).toBe(keepsItsStorage);
});
