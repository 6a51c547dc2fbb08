import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';
import { closeByBrowserBack } from './emulateBackKey.web';

const openOverlays: (() => void)[] = [];

// Listens in the capture phase, because text fields stop the event.
function onKeyDown(event: KeyboardEvent) {
  if (event.key !== 'Escape') return;
  openOverlays.at(-1)?.();
}

/** In a browser, Escape too does what the back button does on a phone. */
export function useBackAction(isOpen: boolean, onBack: (() => void) | undefined, isPage = false) {
  const runAction = useEffectEvent(() => onBack?.());

  useEffect(() => {
    if (!isOpen) return;
    const action = () => {
      runAction();
      return true;
    };
    const subscription = BackHandler.addEventListener('hardwareBackPress', action);
    if (openOverlays.length === 0) document.addEventListener('keydown', onKeyDown, true);
    openOverlays.push(action);
    const letGo = isPage ? closeByBrowserBack(action) : undefined;
    return () => {
      letGo?.();
      subscription.remove();
      openOverlays.splice(openOverlays.indexOf(action), 1);
      if (openOverlays.length === 0) document.removeEventListener('keydown', onKeyDown, true);
    };
  }, [isOpen, isPage]);
}
