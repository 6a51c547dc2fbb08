import { defaultValues, type RemoteNumberKey, type RemoteStringKey } from './defaultValues';
import type { FeatureFlagKey } from './featureFlags';
import { source } from './source';

const TRUE_TEXTS = ['1', 'true', 't', 'yes', 'y', 'on'];

/** Resolves when the newest values are in force. */
export const fetchRemoteConfig = (): Promise<void> => source.fetchAndActivate();

// An empty text is a value like any other.
const getText = (key: keyof typeof defaultValues) =>
  source.getValue(key) ?? String(defaultValues[key]);

export const getRemoteConfigString = (key: RemoteStringKey): string => getText(key);

export const getRemoteConfigBoolean = (key: FeatureFlagKey): boolean =>
  TRUE_TEXTS.includes(getText(key).toLowerCase());

export const getRemoteConfigNumber = (key: RemoteNumberKey): number => Number(getText(key)) || 0;

/** Every value by its key, those beyond the catalogue too. */
export const getAllRemoteConfigValuesAsString = (): Record<string, string> => ({
  ...Object.fromEntries(Object.entries(defaultValues).map(([key, value]) => [key, String(value)])),
  ...source.getAll(),
});
