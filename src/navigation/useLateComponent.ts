import { type ComponentType, useEffect, useState } from 'react';
import { captureException } from '@/services/telemetry';

/** By then the first screen has drawn. */
const DELAY = 1500;

/** A component that nobody waits for: its code leaves the start of the app to the first screen. */
export function useLateComponent<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
): ComponentType<Props> | undefined {
  const [component, setComponent] = useState<ComponentType<Props>>();

  useEffect(() => {
    const timer = setTimeout(
      () => load().then(loaded => setComponent(() => loaded), captureException),
      DELAY,
    );
    return () => clearTimeout(timer);
  }, [load]);

  return component;
}
