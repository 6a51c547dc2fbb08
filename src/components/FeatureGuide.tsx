import { Guide, type GuidePage } from '@bwk/kit';
import { useEffect, useEffectEvent } from 'react';
import { deviceStore } from '@/services/deviceStore';
import { ANALYTICS_ACTION_TYPE, COMPONENT_TYPE, logEvent } from '@/services/telemetry';

interface FeatureGuideProps {
  pages: GuidePage[];
  /** `page` is the start of each page's event name. */
  events: { page: string; skipped: string; finished: string };
  onClose: () => void;
}

/** The pages that introduce a feature. How far the member gets in them is logged. */
export const FeatureGuide = ({ pages, events, onClose }: FeatureGuideProps) => (
  <Guide
    data={pages}
    onView={page => {
      logEvent(`${events.page}_${COMPONENT_TYPE.SCREEN}${page}_${ANALYTICS_ACTION_TYPE.VIEWED}`);
    }}
    onSkip={page => {
      onClose();
      logEvent(events.skipped, { drop_off_screen: `screen_${page}` });
    }}
    onFinish={() => {
      onClose();
      logEvent(events.finished);
    }}
  />
);

/** Calls `show` unless the device remembers, under that key, that it has done so before. */
export function useShowOnce(storageKey: string, show: () => void) {
  const showNow = useEffectEvent(show);

  useEffect(() => {
    async function showOnce() {
      if (await deviceStore.read(storageKey)) return;
      showNow();
      await deviceStore.write(storageKey, 'true');
    }
    // If the device refuses, the guide shows once more, or only when the member opens it.
    showOnce().catch(() => {});
  }, [storageKey]);
}
