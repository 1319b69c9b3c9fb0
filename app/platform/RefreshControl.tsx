import type { ReactElement, ReactNode } from 'react';
import { RefreshControl as SystemRefreshControl, type ViewStyle } from 'react-native';

import { colors } from '@/theme';

export type RefreshControlProps = {
  refreshing: boolean;
  onRefresh: () => void;
  /** The list stands upside down, and is pulled up at its lower end. */
  inverted?: boolean;
  /** Both come from the scrolling element. */
  style?: ViewStyle;
  children?: ReactElement<{ children?: ReactNode }>;
};

/** Given to a scrolling element as its `refreshControl`, it lets that be pulled down. */
export const RefreshControl = ({ inverted: _, ...props }: RefreshControlProps) => (
  <SystemRefreshControl {...props} colors={[colors.primary]} tintColor={colors.primary} />
);
