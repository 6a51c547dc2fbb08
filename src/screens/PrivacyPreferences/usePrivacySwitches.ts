import { useEffect, useState } from 'react';
import { showToast } from '@/components';
import { SOMETHING_WENT_WRONG, TRY_AGAIN } from '@/config';
import {
  getTrackingPreferences,
  type TrackingPreferences,
  type TrackingTool,
  trackingTools,
  updateTrackingPreferences,
} from '@/services/telemetry';

/** One switch a tool; none until the stored choice has been read. */
export function usePrivacySwitches() {
  const [preferences, setPreferences] = useState<TrackingPreferences>();

  useEffect(() => {
    getTrackingPreferences().then(setPreferences, () => {});
  }, []);

  const flip = (tool: TrackingTool) => {
    if (!preferences) return;
    const { name, enabled } = preferences[tool];
    const changed = { ...preferences, [tool]: { name, enabled: !enabled } };
    setPreferences(changed);
    updateTrackingPreferences(changed).catch(() =>
      showToast({ type: 'error', text1: SOMETHING_WENT_WRONG, text2: TRY_AGAIN }),
    );
  };

  return {
    switches: preferences ? trackingTools.map(tool => ({ tool, ...preferences[tool] })) : [],
    flip,
  };
}
