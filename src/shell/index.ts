export { AppNavigator } from './AppNavigator';
export { AppContextProvider } from './appSession/AppContext';
export { setupQueryNetworkListener } from './connectivity/queryCache';
export { NavigationLinksContextProvider } from './routeRegistry/NavigationLinksContextProvider';
export { loadSignedInHalf } from './useSignedInHalf';
