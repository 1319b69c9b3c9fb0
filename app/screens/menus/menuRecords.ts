import type { ImageSourcePropType } from 'react-native';

import { isRouteBuilt, type Args, type RouteName } from '@/navigation';

/** An entry of a side menu. Of the three actions the first that is there runs; with a `dropMenu` none does. */
export type SidebarMenuItem = {
  title: string;
  icon?: ImageSourcePropType;
  /** The icon keeps this colour, open or not. */
  tintColor?: string;
  isGray?: boolean;
  isNew?: boolean;
  /** How much waits behind it. */
  count?: number;
  dropMenu?: SidebarMenuItem[];
  /** Leads to `navigate` by itself, or first elsewhere. */
  beforeNavigate?: () => void;
  navigate?: RouteName;
  navigateData?: object;
  onPress?: () => void;
};

export type SidebarMenuSection = { heading?: string; menu: SidebarMenuItem[] };

/** `isManager && entry` leaves the entry out for all others. */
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

/** What leads somewhere in this build: neither screens that it lacks nor groups of nothing else. */
export const reachable = (entries: SidebarMenuItem[]): SidebarMenuItem[] =>
  entries.flatMap(entry => {
    if (entry.navigate && !isRouteBuilt(entry.navigate)) return [];
    if (!entry.dropMenu) return entry;
    const dropMenu = reachable(entry.dropMenu);
    return dropMenu.length > 0 ? { ...entry, dropMenu } : [];
  });
