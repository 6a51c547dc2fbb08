import compare from 'semver/functions/compare';
import { captureException } from '@/services/telemetry';

/** Negative when the version is older than the other. A missing or odd version is never older. */
export function compareVersion(version?: string, other?: string): number {
  if (!version || !other) return 0;
  try {
    return compare(version, other);
  } catch (error) {
    captureException(error);
    return 0;
  }
}
