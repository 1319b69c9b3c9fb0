import { colors } from '@/theme';

import { createIcon } from './createIcon';

/** For the answer "yes", on buttons and in the tables of reports, and for whatever is agreed to or sent. */
export const TickCircleIcon = createIcon({
  viewBox: '0 0 20 20',
  paths: ['M10 1.2a8.8 8.8 0 1 1 0 17.6 8.8 8.8 0 0 1 0-17.6z', 'M5.9 10.3l2.9 2.9 5.4-6'],
  outline: { width: 1.7, cap: 'round', join: 'round' },
  color: '#006C35',
  tint: 'color',
});

/** For the answer "no", on buttons and in the tables of reports. */
export const CrossCircleIcon = createIcon({
  viewBox: '0 0 21 21',
  paths: ['M10.5 1.2a9.3 9.3 0 1 1 0 18.6 9.3 9.3 0 0 1 0-18.6z', 'M7.2 7.2l6.6 6.6M13.8 7.2l-6.6 6.6'],
  outline: { width: 1.7, cap: 'round', join: 'round' },
  color: colors.errorRed,
  tint: 'color',
});

/** For the answer "n/a". */
export const AlertCircleIcon = createIcon({
  viewBox: '0 0 20 20',
  paths: ['M10 1.2a8.8 8.8 0 1 1 0 17.6 8.8 8.8 0 0 1 0-17.6z', 'M10 5.6v5.2M10 14.1v.1'],
  outline: { width: 1.7, cap: 'round', join: 'round' },
  color: 'white',
  tint: 'color',
});
