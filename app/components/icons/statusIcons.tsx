import { createIcon } from './createIcon';

/** A filled circle from which a sign is cut out. */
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
