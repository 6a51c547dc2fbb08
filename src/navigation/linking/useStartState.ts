import type { InitialState } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { IS_WEB } from '@/config';
import type { AppLinking } from './generateLinking';
import { getStateFromLink } from './openLink';

/**
 * What the link that started the app asks for. It is for the first main navigation alone: later
 * ones, such as that after a time offline, start afresh.
 */
export function useStartState(isMainNavigation: boolean, linking?: AppLinking) {
  // Browsers keep the address, which the container reads by itself.
  const [isKnown, setIsKnown] = useState(IS_WEB);
  const [state, setState] = useState<InitialState>();
  const hasAsked = useRef(false);

  useEffect(() => {
    if (!isMainNavigation || !linking || IS_WEB || hasAsked.current) return;
    hasAsked.current = true;
    linking.getInitialURL().then(link => {
      setState(getStateFromLink(link, linking));
      setIsKnown(true);
    });
  }, [isMainNavigation, linking]);

  return { isKnown, state, forget: () => setState(undefined) };
}
