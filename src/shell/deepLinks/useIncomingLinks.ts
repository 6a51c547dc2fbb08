import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { IS_WEB } from '@/config';
import { type AppLinking, getReadyNavigation } from '@/navigation';
import { type Arrival, getInitialURL, linkOfArrival, onArrival } from './deepLinking';
import { getStateFromLink, openLink } from './openLink';
import { shouldRedirectToWeb } from './webAppLinks';

function leadsSomewhere(arrival: Arrival, linking: AppLinking) {
  const link = 'link' in arrival ? arrival.link : String(arrival.push.data?.url);
  return shouldRedirectToWeb(link) || !!getStateFromLink(link, linking);
}

/**
 * Follows links and tapped pushes. The one that started the app is the first state of the first
 * signed-in navigation; a later one waits until there is such a navigation, whatever the app shows
 * meanwhile. The web edition needs none of this: its container reads the browser's address.
 */
export function useIncomingLinks(
  linking: AppLinking | undefined,
  isSignedIn: boolean,
  isActive: boolean,
) {
  const [isStartKnown, setIsStartKnown] = useState(IS_WEB);
  const [startLink, setStartLink] = useState<string>();
  const hasAsked = useRef(false);
  const waiting = useRef<Arrival>(undefined);
  const memberLinking = isSignedIn ? linking : undefined;

  function deliver() {
    const navigation = getReadyNavigation();
    if (!waiting.current || !memberLinking || !navigation) return;
    // To the app, whoever taps a push right after the approval is still an applicant.
    if (!isActive && !leadsSomewhere(waiting.current, memberLinking)) return;
    const link = linkOfArrival(waiting.current, memberLinking.config.screens);
    waiting.current = undefined;
    if (link) openLink(link, memberLinking, navigation);
  }
  const deliverNow = useEffectEvent(deliver);

  useEffect(() => {
    if (IS_WEB) return;
    return onArrival(arrival => {
      // Android would name it as the start link too, and it is newer than the real one.
      hasAsked.current = true;
      setIsStartKnown(true);
      waiting.current = arrival;
      deliverNow();
    });
  }, []);

  useEffect(() => {
    if (IS_WEB || !memberLinking) return;
    deliverNow();
    if (hasAsked.current) return;
    hasAsked.current = true;
    void getInitialURL(memberLinking.config.screens).then(link => {
      setStartLink(link);
      setIsStartKnown(true);
    });
  }, [memberLinking]);

  return {
    isPending: isSignedIn && !isStartKnown,
    initialState: linking && getStateFromLink(startLink, linking),
    onDelivered() {
      setStartLink(undefined);
      deliver();
    },
  };
}
