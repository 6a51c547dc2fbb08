import { scriptUrl } from './scriptUrl';

function hostnameOf(url = 'http://localhost') {
  // React Native's own URL class is too lenient to rely on, so the host is cut out by hand.
  // A bundle inside the app has an address too, but no host.
  return /^https?:\/\/(?:[^/?#@]*@)?([^/?#:]+)/i.exec(url)?.[1] ?? 'localhost';
}

/** The machine that serves the app to a developer also runs the local services. */
export const LOCAL_EMULATOR_SERVICES_HOSTNAME = hostnameOf(scriptUrl);
export const LOCAL_EMULATOR_HOSTNAME = `http://${LOCAL_EMULATOR_SERVICES_HOSTNAME}`;
