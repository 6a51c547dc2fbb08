import { BOTTOM_TABS_SCREEN } from '@/config';
import type { RouteItem, ScreensConfig } from '@/navigation';
import { MainNavigationType } from '@/navigation';

const pathsOf = (routes: RouteItem[]): ScreensConfig =>
  Object.fromEntries(
    routes.map(({ name, path, paths }) => [name, paths ? { path, screens: paths } : path]),
  );

/** The path of every screen, nested as the navigators are. */
export function generateScreens(
  mainNavType: MainNavigationType,
  mainRoutes: RouteItem[],
  otherRoutes: RouteItem[],
): ScreensConfig {
  const main = pathsOf(mainRoutes);
  return {
    ...(mainNavType === MainNavigationType.BOTTOM_TABS
      ? { [BOTTOM_TABS_SCREEN]: { screens: main } }
      : main),
    ...pathsOf(otherRoutes),
  };
}

/** A screen's whole path. One with screens inside it is reached by theirs, not by its own name. */
export function findUrlFromConfig(name: string, screens: ScreensConfig): string | undefined {
  for (const [key, entry] of Object.entries(screens)) {
    if (typeof entry === 'string') {
      if (key === name) return entry;
      continue;
    }
    const inner = entry.screens[name];
    const found =
      typeof inner === 'string'
        ? joinPaths(entry.path, inner)
        : findUrlFromConfig(name, entry.screens);
    if (found !== undefined) return found;
  }
  return undefined;
}

function joinPaths(path: string | undefined, inner: string) {
  if (!path) return inner;
  return inner === '' || inner === '/' ? path : `${path}/${inner}`;
}
