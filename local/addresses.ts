/**
 * Where the app expects the local services: the emulator record of src/config/environments.ts,
 * which Node.js cannot load. addresses.test.ts compares the two.
 */
export const PORTS = {
  firestore: 8080,
  auth: 9099,
  storage: 9199,
  trades: 28475,
  services: 28480,
};

export type Ports = typeof PORTS;

/** The Firebase projects by the part they play. */
export const PROJECTS = {
  main: 'brindlewick-local',
  jobsBoard: 'brindlewick-jobs-local',
  campaigns: 'brindlewick-ads-local',
};

export const STORAGE_BUCKET = `${PROJECTS.main}.appspot.example`;
export const IDENTITY_CLIENT_ID = '3f1c0a7be2d94c58a6b0d7e91f42c8aa';
export const IDENTITY_REDIRECT_PATH = 'Welcome/';
