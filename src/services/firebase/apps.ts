/*
 * Starts the Firebase apps and finds them again. The main app starts when it is first asked for
 * without a name; an additional one must go through `initAdditionalApp` before `getFirebaseApp`
 * can find it.
 */
import { type FirebaseApp, getApps, initializeApp } from 'firebase/app';
import { config } from '@/config';

/** The Firebase projects beside the main one. */
export enum FirebaseAdditionalAppName {
  JOBS_BOARD = 'jobsBoard',
  CAMPAIGNS = 'campaigns',
}

const additionalAppSettings = {
  [FirebaseAdditionalAppName.JOBS_BOARD]: config.jobsBoardFirebaseConfig,
  [FirebaseAdditionalAppName.CAMPAIGNS]: config.campaignsFirebaseConfig,
};

let mainApp: FirebaseApp | undefined;

export const getFirebaseApps = (): FirebaseApp[] => getApps();

/** The app of that name; without a name the main app. */
export function getFirebaseApp(name?: string): FirebaseApp {
  if (!name) {
    mainApp ??= initializeApp(config.firebaseConfig);
    return mainApp;
  }
  const app = getApps().find(candidate => candidate.name === name);
  if (!app) throw new Error(`App "${name}" not initialised`);
  return app;
}

export async function initAdditionalApp(name: string): Promise<void> {
  const settings = additionalAppSettings[name as FirebaseAdditionalAppName];
  // A name without settings is passed over silently, and so is one that has started, as a repeated
  // call must not start it again with other options.
  if (settings && !getApps().some(app => app.name === name)) initializeApp(settings, name);
}
