export * from './appAddresses';
export * from './constants';
export * from './edition';
export * from './environments';
export * from './localHost';
export * from './routeNames';
export type { PlainNavigation, PlainScreen, ScreenRoute, ScreenTarget } from './screenParams';
export * from './storageKeys';
