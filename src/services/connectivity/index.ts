export { watchConnection } from './connection';
export { NetworkInfoContext, NetworkInfoContextProvider, useNetwork } from './networkInfo';
export { useAppStateEffect } from './useAppStateEffect';
