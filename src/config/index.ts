export * from './constants';
export * from './edition';
export * from './environments';
export * from './localHost';
export * from './routeNames';
export * from './storageKeys';
