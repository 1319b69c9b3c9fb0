import { createIcon } from './createIcon';

/** A filled circle with a sign cut out of it. */
const circled = (sign: string) =>
  createIcon({
    viewBox: '0 0 24 24',
    paths: [`M12 1a11 11 0 1 1 0 22 11 11 0 0 1 0-22z${sign}`],
    tint: 'fill',
  });

export const TickDiscIcon = circled('M10.4 16.9L5.6 12.1 7.3 10.4 10.4 13.5 16.7 7.2 18.4 8.9z');
export const CrossDiscIcon = circled(
  'M7.2 8.9L8.9 7.2 12 10.3 15.1 7.2 16.8 8.9 13.7 12 16.8 15.1 15.1 16.8 12 13.7 8.9 16.8 7.2 15.1 10.3 12z',
);
export const InfoDiscIcon = circled('M10.8 6.5h2.4v2.4h-2.4zM10.8 10.5h2.4v7h-2.4z');
export const WarningDiscIcon = circled('M10.8 6.5h2.4v7h-2.4zM10.8 15.1h2.4v2.4h-2.4z');

/** For what nobody may overlook. */
export const WarningIcon = createIcon({
  viewBox: '0 0 24 24',
  paths: ['M12 3.2L1.9 20.6h20.2z', 'M12 9.6v5.2M12 17.6v.1'],
  outline: { width: 1.7, cap: 'round', join: 'round' },
  tint: 'fill',
});

/** For what couldn't be loaded. */
export const CloudOffIcon = createIcon({
  viewBox: '0 0 24 24',
  paths: [
    'M9.4 5.9a6 6 0 0 1 8.5 4.6 4.2 4.2 0 0 1 2.9 6.6M17 18.8H7.2A4.9 4.9 0 0 1 6.3 9.1 6 6 0 0 1 6.7 8',
    'M3.5 3.5l17 17',
  ],
  outline: { width: 1.5, cap: 'round', join: 'round' },
  tint: 'color',
});
