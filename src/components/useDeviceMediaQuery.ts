import { useDesktopMediaQuery, useLargeDesktopMediaQuery, useTabletMediaQuery } from '@bwk/style';

interface ValuesByWidth<T> {
  mobile?: T | null;
  tablet?: T | null;
  desktop?: T | null;
  largeDesktop?: T | null;
}

type WithMobile<T> = ValuesByWidth<T> & { mobile: T };

/** The value for the window's width class; a class without one takes that of the next smaller class. */
export function useDeviceMediaQuery<T>(values: WithMobile<T>): T;
/**
 * Without a sure `mobile` value there may be no result: `{ desktop: 3 }` gives undefined at a
 * width of 400.
 */
export function useDeviceMediaQuery<T>(values: ValuesByWidth<T>): T | undefined;
export function useDeviceMediaQuery<T>({
  mobile,
  tablet,
  desktop,
  largeDesktop,
}: ValuesByWidth<T>) {
  // All three hooks run before the first return, as React needs the same hooks in the same order
  // on every render.
  const isLargeDesktop = useLargeDesktopMediaQuery();
  const isDesktop = useDesktopMediaQuery();
  const isTablet = useTabletMediaQuery();

  // `??` passes over null and undefined only, so a 0 or false for a class is kept.
  if (isLargeDesktop) return largeDesktop ?? desktop ?? tablet ?? mobile ?? undefined;
  if (isDesktop) return desktop ?? tablet ?? mobile ?? undefined;
  if (isTablet) return tablet ?? mobile ?? undefined;
  return mobile ?? undefined;
}
