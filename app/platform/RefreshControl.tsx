import type { ReactElement, ReactNode } from 'react';
import { RefreshControl as SystemRefreshControl, type ViewStyle } from 'react-native';

import { colors } from '@/theme';

export type RefreshControlProps = {
  refreshing: boolean;
  onRefresh: () => void;
  /** The list stands upside down, and is pulled up at its lower end. */
  inverted?: boolean;
  /** On a dark page. */
  isDark?: boolean;
  /** Both come from the scrolling element. */
  style?: ViewStyle;
  children?: ReactElement<{ children?: ReactNode }>;
};

/** Given to a scrolling element as its `refreshControl`, it lets that be pulled down. */
export const RefreshControl = ({ inverted: _, isDark, ...props }: RefreshControlProps) => (
  <SystemRefreshControl
    {...props}
    // Android's spinner turns on a white disc of its own.
    colors={[colors.primary]}
    tintColor={isDark ? colors.white : colors.primary}
  />
);
