import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType } from 'react';

/** Each screen knows its own parameters; the tables of routes hold them all. */
export type Screen = ComponentType<any>;

export type Routes = Record<string, { component: Screen; options?: StackNavigationOptions }>;
