import type { IconName } from '@bwk/kit';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';

/** One screen of a feature. Each feature hands the navigation a list of these. */
export interface RouteItem {
  /** The main entries are picked by key. */
  key: string;
  /** What others navigate to, the label of a tab or drawer entry, and the name in the analytics. */
  name: string;
  // biome-ignore lint/suspicious/noExplicitAny: every screen has parameters of its own.
  component: ComponentType<any>;
  /** Without a leading "/"; ":id" is a parameter and "*" matches what nothing else does. */
  path: string;
  /** Screens inside this one, such as its top tabs, and their paths below `path`. */
  paths?: Record<string, string>;
  /** A drawer entry counts as active while a screen of its group is open. */
  navGroup?: string;
  iconName?: IconName;
  tessalIcon?: ComponentType<{ size?: number; color?: string }>;
  options?: NativeStackNavigationOptions;
}
