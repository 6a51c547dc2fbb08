import { differenceInMinutes } from 'date-fns/differenceInMinutes';
import { randomUUID } from 'expo-crypto';
import {
  MAX_MINUTES_INACTIVE,
  STORAGE_KEY_BACKGROUND_DATE_TIME,
  STORAGE_KEY_SESSION_COUNT,
  STORAGE_KEY_SESSION_ID,
} from '@/config';
import { captureException } from '@/services/telemetry';
import { memoisedStore } from './memoisedStore';

export interface AppSession {
  sessionCount: number;
  sessionId?: string;
}

async function hasTimedOut() {
  const leftAt = await memoisedStore.getItem(STORAGE_KEY_BACKGROUND_DATE_TIME);
  return !!leftAt && differenceInMinutes(new Date(), new Date(leftAt)) >= MAX_MINUTES_INACTIVE;
}

async function startSession(): Promise<string> {
  const sessionId = randomUUID();
  await memoisedStore.setItem(STORAGE_KEY_SESSION_ID, sessionId);
  return sessionId;
}

async function countSession(): Promise<number> {
  const sessionCount = Number((await memoisedStore.getItem(STORAGE_KEY_SESSION_COUNT)) ?? 1) + 1;
  await memoisedStore.setItem(STORAGE_KEY_SESSION_COUNT, String(sessionCount));
  return sessionCount;
}

/** The next session, if the app was away for so long that the last one has ended. */
export async function renewAppSession(): Promise<Required<AppSession> | undefined> {
  if (!(await hasTimedOut())) return undefined;
  return { sessionCount: await countSession(), sessionId: await startSession() };
}

async function resumeAppSession(): Promise<Required<AppSession>> {
  const sessionCount = Number((await memoisedStore.getItem(STORAGE_KEY_SESSION_COUNT)) ?? 1);
  const sessionId = await memoisedStore.getItem(STORAGE_KEY_SESSION_ID);
  // The first session of all is not counted in the store.
  if (!sessionId) return { sessionCount, sessionId: await startSession() };
  return (await renewAppSession()) ?? { sessionCount, sessionId };
}

/** The session at the start of the app. Without a working store it lives in memory only. */
export async function loadAppSession(): Promise<Required<AppSession>> {
  try {
    return await resumeAppSession();
  } catch (error) {
    captureException(error, { tags: { module: 'AppContext', method: 'loadAppSession' } });
    return { sessionCount: 1, sessionId: randomUUID() };
  }
}

export function noteBackgroundTime() {
  memoisedStore.setItem(STORAGE_KEY_BACKGROUND_DATE_TIME, new Date().toString()).catch(() => {});
}
