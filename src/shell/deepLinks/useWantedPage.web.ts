import { useEffect, useEffectEvent, useState } from 'react';
import { IS_WEB } from '@/config';

/** The browser would take a second "/" in front for the beginning of another host. */
const currentPage = () => window.location.pathname.replace(/^\/+/, '/') + window.location.search;

/**
 * Navigation containers start at the browser's address, and the log-in screen puts its own there.
 * So the page that the member asked for is remembered from the start, and set for them once they are
 * logged in. Whoever logs in afterwards begins at the first page.
 */
export function useWantedPage(isMemberHeldUp: boolean) {
  const [wanted, setWanted] = useState(currentPage);

  const open = useEffectEvent(() => {
    window.history.replaceState(null, '', /^\/login(?![\w-])/.test(wanted) ? '/' : wanted);
    setWanted('/');
  });
  useEffect(() => {
    if (IS_WEB && isMemberHeldUp) open();
  }, [isMemberHeldUp]);
}
