import { z } from 'zod';
import { getAllRemoteConfigValuesAsString } from '@/services/remoteConfig';
import { captureException } from '@/services/telemetry';

const LabFeatureConfigSchema = z.object({
  key: z.string(),
  visible: z.boolean(),
  description: z.string(),
  friendlyName: z.string(),
  optInStatus: z.boolean(),
});

export type LabFeatureConfig = z.infer<typeof LabFeatureConfigSchema>;
export type LabFeatureConfigs = Record<string, LabFeatureConfig>;

/** What the device keeps: of a lab that is no longer offered only the member's choice. */
export type StoredLabConfigs = Record<string, Partial<LabFeatureConfig>>;

const LAB_KEY_PREFIX = 'labs_';

/** The labs among the remote values. One that cannot be read is reported; the others count. */
export function filterAndUpdateConfigs(values: Record<string, string>): LabFeatureConfigs {
  const labs: LabFeatureConfigs = {};
  for (const [key, text] of Object.entries(values)) {
    if (!key.startsWith(LAB_KEY_PREFIX) || !text.trim()) continue;
    try {
      const lab = LabFeatureConfigSchema.parse({ ...JSON.parse(text), key });
      if (lab.visible) labs[key] = lab;
    } catch (error) {
      captureException(error, {
        tags: { module: 'labsRemoteConfigCommon', method: 'filterAndUpdateConfigs' },
      });
    }
  }
  return labs;
}

export const getLabFeatureConfigs = (): LabFeatureConfigs =>
  filterAndUpdateConfigs(getAllRemoteConfigValuesAsString());

/** The labs on offer. The choice made on this device wins, and outlasts the offer. */
export function mergeLabConfigs(
  remote: LabFeatureConfigs,
  stored: StoredLabConfigs,
): StoredLabConfigs {
  const merged: StoredLabConfigs = { ...remote };
  for (const [key, lab] of Object.entries(stored)) {
    const optInStatus = lab?.optInStatus ?? remote[key]?.optInStatus;
    merged[key] = { ...remote[key], optInStatus };
  }
  return merged;
}
