import { createIcon } from '@/components/icons/createIcon';

export const MicrophoneIcon = createIcon({
  viewBox: '0 0 24 24',
  paths: [
    'M12 2.5a3 3 0 0 1 3 3v6a3 3 0 0 1-6 0v-6a3 3 0 0 1 3-3z',
    'M5.5 11.5a6.5 6.5 0 0 0 13 0',
    'M12 18v3.5',
    'M8.5 21.5h7',
  ],
  outline: { width: 1.8, cap: 'round', join: 'round' },
  color: '#2AF1C2',
});

export const MagnifierIcon = createIcon({
  viewBox: '0 0 24 24',
  paths: ['M10.5 4a6.5 6.5 0 1 1 0 13 6.5 6.5 0 0 1 0-13z', 'M15.5 15.5L21 21'],
  outline: { width: 2, cap: 'round' },
  color: '#2AF1C2',
});

/** An arrow up, in a circle. */
export const AskIcon = createIcon({
  viewBox: '0 0 24 24',
  paths: ['M12 2.5a9.5 9.5 0 1 1 0 19 9.5 9.5 0 0 1 0-19z', 'M12 16.5v-9', 'M8 11l4-4 4 4'],
  outline: { width: 1.8, cap: 'round', join: 'round' },
  color: '#2EE6B8',
});

/** Two pages, one over the other. */
export const CopyIcon = createIcon({
  viewBox: '0 0 24 24',
  paths: ['M9 9h11v12H9z', 'M15 9V3H4v12h5'],
  outline: { width: 1.6, join: 'round' },
  color: '#D1D1D1',
});

export const WhiteChevronIcon = createIcon({
  viewBox: '0 0 9 15',
  paths: ['M7.5 1.8L1.8 7.5l5.7 5.7'],
  outline: { width: 2, cap: 'square' },
  color: 'white',
});
