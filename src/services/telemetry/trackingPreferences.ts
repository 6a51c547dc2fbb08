import { STORAGE_KEY_TRACKING_PREF } from '@/config';
import { deviceStore } from '@/services/deviceStore';
import { createQueue } from '@/services/queue';
import { setKinesisAnalyticsEnabled } from './kinesis';
import { captureException, setTrackingConsent } from './monitoring';
import { sinks } from './sinks';

/** The tools that the member can switch off, in the order in which the screen lists them. */
export const trackingTools = ['firebaseAnalytics', 'awsKinesis', 'datadog', 'crashlytics'] as const;
export type TrackingTool = (typeof trackingTools)[number];

export type TrackingPreferences = Record<TrackingTool, { name: string; enabled: boolean }>;

export const initialTrackingState: TrackingPreferences = {
  firebaseAnalytics: { name: 'Firebase Analytics', enabled: true },
  awsKinesis: { name: 'Amazon Kinesis', enabled: true },
  datadog: { name: 'Datadog', enabled: true },
  crashlytics: { name: 'Firebase Crashlytics', enabled: true },
};

const switches: Record<TrackingTool, (enabled: boolean) => void | Promise<void>> = {
  firebaseAnalytics: sinks.firebaseAnalytics.setEnabled,
  awsKinesis: setKinesisAnalyticsEnabled,
  datadog: setTrackingConsent,
  crashlytics: sinks.crashlytics.setEnabled,
};

/** Runs one step; its failure is reported and does not keep the next from running. */
async function attempt(step: () => unknown): Promise<boolean> {
  try {
    await step();
    return true;
  } catch (error) {
    captureException(error).catch(() => {});
    return false;
  }
}

/** No switch waits for another: a slow tool must not keep the next one collecting. */
async function applyPreferences(preferences: TrackingPreferences): Promise<boolean> {
  const applied = await Promise.all(
    trackingTools.map(tool => attempt(() => switches[tool](preferences[tool].enabled))),
  );
  return applied.every(Boolean);
}

export async function getTrackingPreferences(): Promise<TrackingPreferences> {
  const text = await deviceStore.read(STORAGE_KEY_TRACKING_PREF);
  const stored: Partial<TrackingPreferences> = text ? JSON.parse(text) : {};
  const preferences = { ...initialTrackingState };
  for (const tool of trackingTools) {
    preferences[tool] = stored[tool] || preferences[tool];
  }
  return preferences;
}

/** Puts the member's stored choice into force. Until then the tools keep what they collect. */
export async function initTrackingPreferences(): Promise<TrackingPreferences | null> {
  try {
    const preferences = await getTrackingPreferences();
    return (await applyPreferences(preferences)) ? preferences : null;
  } catch (error) {
    captureException(error).catch(() => {});
    return null;
  }
}

const inTurn = createQueue();

/**
 * Stores the member's choice and puts it into force, also when it cannot be stored: "off" is off at
 * once. The last of several quick changes wins.
 */
export function updateTrackingPreferences(preferences: TrackingPreferences): Promise<void> {
  return inTurn(async () => {
    const stored = await attempt(() =>
      deviceStore.write(STORAGE_KEY_TRACKING_PREF, JSON.stringify(preferences)),
    );
    const applied = await applyPreferences(preferences);
    if (!stored || !applied) {
      throw new Error(`Error persisting ${STORAGE_KEY_TRACKING_PREF} to async storage`);
    }
  });
}
