import type { Service } from '../http';
import type { Local } from '../local';

/** Only what was set by hand: the app's own defaults fill the rest. */
export const createRemoteConfig = ({ remoteConfig }: Local): Service => ({
  name: 'remote-config',
  path: '/remote-config',
  isUnrecorded: true,
  routes: [['GET', '', () => Object.fromEntries(remoteConfig)]],
});
