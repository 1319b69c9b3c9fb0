import { colors } from '@/theme';

import { createIcon, type IconSize } from './createIcon';

const teal = '#7EBCB1';

const cross = {
  viewBox: '0 0 22 22',
  paths: [
    'M4 6.4A1.7 1.7 0 0 1 6.4 4L18 15.6a1.7 1.7 0 0 1-2.4 2.4z',
    'M15.6 4A1.7 1.7 0 0 1 18 6.4L6.4 18A1.7 1.7 0 0 1 4 15.6z',
  ],
  tint: 'fill',
} as const;

export const LockIcon = createIcon({
  viewBox: '0 0 12 17',
  paths: [
    'M1.8 7V4.2a4.2 4.2 0 0 1 8.4 0V7H8.4V4.2a2.4 2.4 0 0 0-4.8 0V7z',
    'M1.5 7h9A1.5 1.5 0 0 1 12 8.5v7a1.5 1.5 0 0 1-1.5 1.5h-9A1.5 1.5 0 0 1 0 15.5v-7A1.5 1.5 0 0 1 1.5 7zM6 9.8a1.4 1.4 0 0 0-.7 2.6v1.4a.7.7 0 0 0 1.4 0v-1.4A1.4 1.4 0 0 0 6 9.8z',
  ],
  color: teal,
});

export const UserIcon = createIcon({
  viewBox: '0 0 13 17',
  paths: [
    'M6.5 0a4 4 0 1 1 0 8 4 4 0 0 1 0-8z',
    'M6.5 9.6c3.7 0 6.5 2.4 6.5 5.7v.3a1.4 1.4 0 0 1-1.4 1.4H1.4A1.4 1.4 0 0 1 0 15.6v-.3c0-3.3 2.8-5.7 6.5-5.7z',
  ],
  color: teal,
});

export const CrossIcon = createIcon({ ...cross, color: 'white' });

/** A cross for light backgrounds; the caller gives its colour. */
export const CloseFillIcon = createIcon(cross);

export const ResetIcon = createIcon({
  viewBox: '0 0 23 18',
  paths: ['M13 0a9 9 0 0 0-9 9H1l4 4.2L9 9H6.1a6.9 6.9 0 1 1 2 4.9l-1.5 1.5A9 9 0 1 0 13 0z'],
  color: colors.primary,
});

export const ChevronRightIcon = createIcon({
  viewBox: '0 0 9 15',
  paths: ['M1.5 1.5l6 6-6 6'],
  outline: { width: 2.04969, cap: 'round', join: 'round' },
  color: 'white',
});

export const BackChevronIcon = createIcon({
  viewBox: '0 0 9 15',
  paths: ['M7.5 1.8L1.8 7.5l5.7 5.7'],
  outline: { width: 2, cap: 'square' },
  color: colors.primary,
});

export const SmallChevronDownIcon = createIcon({
  viewBox: '0 0 9 6',
  paths: ['M1 1.2l3.5 3.5L8 1.2'],
  outline: { width: 1, cap: 'square' },
  color: colors.lightCharcol,
});

const OpenEyeIcon = createIcon({
  viewBox: '0 0 366 366',
  paths: [
    'M183 68c84 0 147 48 183 115-36 67-99 115-183 115S36 250 0 183C36 116 99 68 183 68zm0 32c-64 0-114 32-146 83 32 51 82 83 146 83s114-32 146-83c-32-51-82-83-146-83z',
    'M183 125a58 58 0 1 1 0 116 58 58 0 0 1 0-116z',
  ],
  color: teal,
});

const StruckEyeIcon = createIcon({
  viewBox: '0 0 349 349',
  paths: [
    'M64 96l23 23c-22 14-40 33-52 56 30 49 78 79 139 79 17 0 33-2 48-7l25 25c-22 9-47 14-73 14-80 0-140-46-174-111 15-31 37-58 64-79z',
    'M174 64c80 0 141 47 175 111-14 27-33 51-57 70l-23-23c19-12 34-28 45-47-30-49-79-80-140-80-13 0-26 2-38 4L110 73c20-6 42-9 64-9z',
    'M119 152l78 78a56 56 0 0 1-78-78z',
    'M152 119a56 56 0 0 1 78 78z',
    'M40 17a16 16 0 0 1 23 0l269 269a16 16 0 0 1-23 23L40 40a16 16 0 0 1 0-23z',
  ],
  color: teal,
});

/** An eye, struck through while a text is hidden. */
export function EyeIcon({ isSecure = false, ...size }: IconSize & { isSecure?: boolean }) {
  return isSecure ? <StruckEyeIcon {...size} /> : <OpenEyeIcon {...size} />;
}

export const DocumentIcon = createIcon({
  viewBox: '0 0 15 15',
  paths: [
    'M9 1H3.2A1.2 1.2 0 0 0 2 2.2v10.6A1.2 1.2 0 0 0 3.2 14h8.6a1.2 1.2 0 0 0 1.2-1.2V5z',
    'M9 1v4h4',
    'M4.8 6h1.4M4.8 8.5h5.4M4.8 11h5.4',
  ],
  outline: { width: 1, cap: 'square' },
  color: colors.primary,
  tint: 'color',
});

export const CameraIcon = createIcon({
  viewBox: '0 0 31 24',
  paths: [
    'M11.4 0h8.2a2 2 0 0 1 1.7.9L23 3.6h4.5A3.5 3.5 0 0 1 31 7.1v13.4a3.5 3.5 0 0 1-3.5 3.5h-24A3.5 3.5 0 0 1 0 20.5V7.1a3.5 3.5 0 0 1 3.5-3.5H8L9.7.9A2 2 0 0 1 11.4 0zM15.5 6.5a7 7 0 1 0 0 14 7 7 0 0 0 0-14zM26 6.8a1.3 1.3 0 1 0 0 2.6 1.3 1.3 0 0 0 0-2.6z',
    'M15.5 9a4.5 4.5 0 1 1 0 9 4.5 4.5 0 0 1 0-9z',
  ],
  color: '#fff',
  tint: 'fill',
});

/*! Font Awesome Free 6.5.1 by @fontawesome - https://fontawesome.com License - https://fontawesome.com/license/free (Icons: CC BY 4.0, Fonts: SIL OFL 1.1, Code: MIT License) Copyright 2023 Fonticons, Inc. */
export const RefreshIcon = createIcon({
  viewBox: '0 0 512 512',
  paths: [
    'M105.1 202.6c7.7-21.8 20.2-42.3 37.8-59.8c62.5-62.5 163.8-62.5 226.3 0L386.3 160H352c-17.7 0-32 14.3-32 32s14.3 32 32 32H463.5c0 0 0 0 0 0h.4c17.7 0 32-14.3 32-32V80c0-17.7-14.3-32-32-32s-32 14.3-32 32v35.2L414.4 97.6c-87.5-87.5-229.3-87.5-316.8 0C73.2 122 55.6 150.7 44.8 181.4c-5.9 16.7 2.9 34.9 19.5 40.8s34.9-2.9 40.8-19.5zM39 289.3c-5 1.5-9.8 4.2-13.7 8.2c-4 4-6.7 8.8-8.1 14c-.3 1.2-.6 2.5-.8 3.8c-.3 1.7-.4 3.4-.4 5.1V432c0 17.7 14.3 32 32 32s32-14.3 32-32V396.9l17.6 17.5 0 0c87.5 87.4 229.3 87.4 316.7 0c24.4-24.4 42.1-53.1 52.9-83.7c5.9-16.7-2.9-34.9-19.5-40.8s-34.9 2.9-40.8 19.5c-7.7 21.8-20.2 42.3-37.8 59.8c-62.5 62.5-163.8 62.5-226.3 0l-.1-.1L125.6 352H160c17.7 0 32-14.3 32-32s-14.3-32-32-32H48.4c-1.6 0-3.2 .1-4.8 .3s-3.1 .5-4.6 1z',
  ],
  tint: 'fill',
});

export const SearchIcon = createIcon({
  viewBox: '0 0 21 21',
  paths: [
    'M9 1.5a7.5 7.5 0 0 1 6 12l4.1 4.1a1.06 1.06 0 0 1-1.5 1.5L13.5 15A7.5 7.5 0 1 1 9 1.5zM9 3.6a5.4 5.4 0 1 0 0 10.8A5.4 5.4 0 0 0 9 3.6z',
  ],
  color: colors.borderGrey,
});

export const ReadingFieldIcon = createIcon({
  viewBox: '0 0 20 12',
  paths: [
    'M1.2 3.1a.6.6 0 0 1 0-1.2h4.3a.65.65 0 1 0-.6-.9.6.6 0 0 1-1.1-.4A1.85 1.85 0 1 1 5.5 3.1z',
    'M9.6 1.9h9.8a.6.6 0 0 1 0 1.2H9.6a.6.6 0 0 1 0-1.2z',
    'M3.6 4.6h12.8a.6.6 0 0 1 0 1.2H3.6a.6.6 0 0 1 0-1.2z',
    'M.6 7.2h6.8a.6.6 0 0 1 0 1.2H.6a.6.6 0 0 1 0-1.2z',
    'M9.6 7.2h8.8a.6.6 0 0 1 0 1.2H9.6a.6.6 0 0 1 0-1.2z',
    'M5.6 9.8h9.8a.6.6 0 0 1 0 1.2H5.6a.6.6 0 0 1 0-1.2z',
  ],
  color: colors.borderGrey,
});

export const TruckIcon = createIcon({
  viewBox: '0 0 23 20',
  paths: [
    'M2.2 1.5h7.3A1.5 1.5 0 0 1 11 3v8.5h11a1 1 0 0 1 1 1V15a1 1 0 0 1-1 1h-.7a3.5 3.5 0 0 0-6.8 0H8.5a3.5 3.5 0 0 0-6.8 0H1a1 1 0 0 1-1-1v-4.5a3 3 0 0 1 .2-1L1.2 6V2.5a1 1 0 0 1 1-1zM3.2 4v2.5L2.3 9h6.2V4z',
    'M5.1 14.5a2.3 2.3 0 1 1 0 4.6 2.3 2.3 0 0 1 0-4.6z',
    'M17.9 14.5a2.3 2.3 0 1 1 0 4.6 2.3 2.3 0 0 1 0-4.6z',
  ],
  color: colors.primary,
  tint: 'color',
});

export const CalendarIcon = createIcon({
  viewBox: '0 0 15 15',
  paths: [
    'M2.5 2.5h10A1.5 1.5 0 0 1 14 4v8.5a1.5 1.5 0 0 1-1.5 1.5h-10A1.5 1.5 0 0 1 1 12.5V4a1.5 1.5 0 0 1 1.5-1.5z',
    'M4.5 1v3M10.5 1v3',
    'M4 7.5h2.5M8.5 7.5H11M4 10.5h2.5M8.5 10.5H11',
  ],
  outline: { width: 1 },
  color: colors.lightCharcol,
});

export const ClockIcon = createIcon({
  viewBox: '0 0 15 15',
  paths: ['M7.5 1a6.5 6.5 0 1 1 0 13 6.5 6.5 0 0 1 0-13z', 'M7.5 3.8v3.9l2.6 1.5'],
  outline: { width: 1, cap: 'round', join: 'round' },
  color: colors.lightCharcol,
});

export const SendIcon = createIcon({
  viewBox: '0 0 15 15',
  paths: ['M13.8 1.2L9.3 13.8 6.7 8.3 1.2 5.7z', 'M13.8 1.2L6.7 8.3'],
  outline: { width: 1, cap: 'square', join: 'round' },
  color: colors.lightCharcol,
  tint: 'fill',
});

/** The magnifier for enlarging. */
export const ZoomIcon = createIcon({
  viewBox: '0 0 24 24',
  paths: ['M10.5 3.5a7 7 0 1 1 0 14 7 7 0 0 1 0-14z', 'M15.6 15.6l5 5', 'M10.5 7.5v6M7.5 10.5h6'],
  outline: { width: 1.8, cap: 'round' },
  color: colors.white,
  tint: 'fill',
});

export const TickIcon = createIcon({
  viewBox: '0 0 18 14',
  paths: [
    'M17.5.6a1.5 1.5 0 0 1 0 2.1L7.2 13a1.5 1.5 0 0 1-2.1 0L.5 8.4a1.5 1.5 0 0 1 2.1-2.1l3.6 3.5L15.4.6a1.5 1.5 0 0 1 2.1 0z',
  ],
  color: 'white',
});

/** For parts that fold open: up while they are open. */
export const CaretUpIcon = createIcon({ viewBox: '0 0 13 7', paths: ['M6.5 0L13 7H0z'], tint: 'fill' });
export const CaretDownIcon = createIcon({ viewBox: '0 0 14 7', paths: ['M0 0h14L7 7z'], tint: 'fill' });

export const ChartLineIcon = createIcon({
  viewBox: '0 0 15 16',
  paths: ['M1 1v14h13', 'M3.5 11l3-4 2.5 2.5L13 4'],
  outline: { width: 1.5, cap: 'round', join: 'round' },
  tint: 'fill',
});

export const CloudDownloadIcon = createIcon({
  viewBox: '0 0 24 24',
  paths: [
    'M7 17.5H6a4.5 4.5 0 0 1-.6-8.96A6.5 6.5 0 0 1 18 7.6a5 5 0 0 1 .5 9.9H17',
    'M12 11.5v9M8.5 17l3.5 3.5 3.5-3.5',
  ],
  outline: { width: 1.7, cap: 'round', join: 'round' },
  color: colors.primary,
});
