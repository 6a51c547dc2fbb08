import { useEffect, useRef, useState } from 'react';
import { IS_WEB } from '@/config';
import type { AppLinking } from '@/navigation';
import { getReadyNavigation } from '@/navigation';
import { getStateFromLink, openLink } from './openLink';

/**
 * Follows links and tapped pushes, once `linking` knows the member's screens. The link that started
 * the app, or came while it was offline, waits for the next navigation and is for that one alone.
 * The web edition needs none of this: its container reads the browser's address.
 */
export function useIncomingLinks(linking: AppLinking | undefined, isSignedIn: boolean) {
  const [isStartKnown, setIsStartKnown] = useState(IS_WEB);
  const [waitingLink, setWaitingLink] = useState<string>();
  const hasAsked = useRef(false);

  useEffect(() => {
    if (IS_WEB || !linking || !isSignedIn || hasAsked.current) return;
    hasAsked.current = true;
    void linking.getInitialURL().then(link => {
      setWaitingLink(newer => newer ?? link);
      setIsStartKnown(true);
    });
  }, [linking, isSignedIn]);

  useEffect(() => {
    if (IS_WEB) return;
    return linking?.subscribe(link => {
      const navigation = getReadyNavigation();
      if (navigation) openLink(link, linking, navigation);
      else setWaitingLink(link);
    });
  }, [linking]);

  return {
    isPending: isSignedIn && !isStartKnown,
    initialState: linking && getStateFromLink(waitingLink, linking),
    onDelivered: () => setWaitingLink(undefined),
  };
}
