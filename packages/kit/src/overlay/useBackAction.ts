import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/**
 * While an overlay is open, the device's back button runs its action and goes no further.
 * Of several open overlays the one opened last is asked.
 */
export function useBackAction(
  isOpen: boolean,
  onBack: (() => void) | undefined,
  _isPage?: boolean,
) {
  const runAction = useEffectEvent(() => onBack?.());

  useEffect(() => {
    if (!isOpen) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      runAction();
      return true;
    });
    return () => subscription.remove();
  }, [isOpen]);
}
