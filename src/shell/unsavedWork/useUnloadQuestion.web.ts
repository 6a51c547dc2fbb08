import { useEffect } from 'react';
import { hasUnsavedWork } from '@/components';
import { IS_WEB } from '@/config';
import { hasHeldWrites } from '@/services/sessionEnd';

function askIfAnythingWouldBeLost(event: BeforeUnloadEvent) {
  if (hasUnsavedWork() || hasHeldWrites()) event.preventDefault();
}

/** The browser asks in its own words before the tab is closed or loaded anew. */
export function useUnloadQuestion() {
  useEffect(() => {
    if (!IS_WEB) return;
    window.addEventListener('beforeunload', askIfAnythingWouldBeLost);
    return () => window.removeEventListener('beforeunload', askIfAnythingWouldBeLost);
  }, []);
}
