import { type FeatureFlagKey, featureFlags } from '@/services/remoteConfig';

/** True and false force the flag on this device; null leaves it to the remote configuration. */
export type OverrideStatus = boolean | null;

export interface OverrideEntry {
  /** Absent once the flag has been retired. */
  description?: string;
  overrideStatus: OverrideStatus;
}

export type OverrideConfig = Record<string, OverrideEntry>;

const isStatus = (value: unknown): value is OverrideStatus =>
  typeof value === 'boolean' || value === null;

/** Today's flags in their order with the stored choices, then those of retired flags. */
export function mergeOverrideConfig(stored: OverrideConfig): OverrideConfig {
  const keys = new Set([...Object.keys(featureFlags), ...Object.keys(stored)]);
  return Object.fromEntries(
    [...keys].map(key => {
      const status = stored[key]?.overrideStatus;
      return [
        key,
        {
          description: featureFlags[key as FeatureFlagKey]?.description,
          overrideStatus: isStatus(status) ? status : null,
        },
      ];
    }),
  );
}
