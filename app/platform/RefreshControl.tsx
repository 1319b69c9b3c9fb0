import type { ReactElement, ReactNode } from 'react';
import { RefreshControl as SystemRefreshControl, type ViewStyle } from 'react-native';

import { colors } from '@/theme';

export type RefreshControlProps = {
  refreshing: boolean;
  onRefresh: () => void;
  /** For a list that stands upside down, as chats do: it is pulled up at its lower end. */
  inverted?: boolean;
  /** The page is dark. */
  isDark?: boolean;
  /** The scrolling element sets both. */
  style?: ViewStyle;
  children?: ReactElement<{ children?: ReactNode }>;
};

/** Lets a scrolling element be pulled down for a refresh; it takes this as its `refreshControl`. */
export const RefreshControl = ({ inverted: _, isDark, ...props }: RefreshControlProps) => (
  <SystemRefreshControl
    {...props}
    // Android draws the spinner on a white disc.
    colors={[colors.primary]}
    tintColor={isDark ? colors.white : colors.primary}
  />
);
