import type { ImageSourcePropType } from 'react-native';

import { isRouteBuilt, type Args, type RouteName } from '@/navigation';

/**
 * An entry of a side menu. `dropMenu` opens further entries. Otherwise the first of `beforeNavigate`, `navigate` and
 * `onPress` that is set runs.
 */
export type SidebarMenuItem = {
  title: string;
  icon?: ImageSourcePropType;
  /** The icon always has this colour. */
  tintColor?: string;
  isGray?: boolean;
  isNew?: boolean;
  /** How many unread messages or open tasks there are. */
  count?: number;
  dropMenu?: SidebarMenuItem[];
  /** Called instead of opening `navigate`: may open that later, or something else. */
  beforeNavigate?: () => void;
  navigate?: RouteName;
  navigateData?: object;
  onPress?: () => void;
};

export type SidebarMenuSection = { heading?: string; menu: SidebarMenuItem[] };

/** Allows `isManager && entry` in a list of entries. */
type Conditional = SidebarMenuItem | false | 0 | null | undefined;

export const present = (entries: Conditional[]): SidebarMenuItem[] => entries.filter(entry => !!entry);

type Icon = SidebarMenuItem['icon'];

/** An entry that opens a screen. */
export const page = <Name extends RouteName>(
  title: string,
  icon: Icon,
  ...[navigate, navigateData]: [Name, ...Args<Name>]
): SidebarMenuItem => ({ title, icon, navigate, navigateData });

/** An entry that opens a list of others. */
export const group = (title: string, icon: Icon, ...entries: Conditional[]): SidebarMenuItem => ({
  title,
  icon,
  dropMenu: present(entries),
});

/** Only entries that lead somewhere in this build: without missing screens and empty groups. */
export const reachable = (entries: SidebarMenuItem[]): SidebarMenuItem[] =>
  entries.flatMap(entry => {
    if (entry.navigate && !isRouteBuilt(entry.navigate)) return [];
    if (!entry.dropMenu) return entry;
    const dropMenu = reachable(entry.dropMenu);
    return dropMenu.length > 0 ? { ...entry, dropMenu } : [];
  });
