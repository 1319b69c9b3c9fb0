import { createIcon } from '@/components/icons/createIcon';
import { colors } from '@/theme';

export const TrailerOutlineIcon = createIcon({
  viewBox: '0 0 24 24',
  paths: ['M1.5 5h21v11H10.8M5.2 16H1.5V5', 'M8 14.5a2.5 2.5 0 1 1 0 5 2.5 2.5 0 0 1 0-5z', 'M19 16v3.5'],
  outline: { width: 1.6, cap: 'round', join: 'round' },
  color: colors.borderGrey,
  tint: 'color',
});

export const SquareOutlineIcon = createIcon({
  viewBox: '0 0 12 12',
  paths: ['M2.5 1.5h7a1 1 0 0 1 1 1v7a1 1 0 0 1-1 1h-7a1 1 0 0 1-1-1v-7a1 1 0 0 1 1-1z'],
  outline: { width: 1.2 },
  color: colors.borderGrey,
});
