import { useEffect } from 'react';
import { hasUnsavedWork } from '@/components';
import { IS_WEB } from '@/config';
import { hasHeldWrites } from '@/services/sessionEnd';
import { renewOutdatedPage } from './renewOutdatedPage.web';

function askIfAnythingWouldBeLost(event: BeforeUnloadEvent) {
  if (hasUnsavedWork() || hasHeldWrites()) event.preventDefault();
}

/** The browser asks in its own words before the tab is closed or loaded anew. */
export function useUnloadQuestion() {
  useEffect(() => {
    if (!IS_WEB) return;
    Object.assign(globalThis, { renewOutdatedPage });
    window.addEventListener('beforeunload', askIfAnythingWouldBeLost);
    return () => window.removeEventListener('beforeunload', askIfAnythingWouldBeLost);
  }, []);
}
