import type { PropsWithChildren } from 'react';
import { useSettled } from '@/navigation';
import { ForceUpgradeScreen } from './ForceUpgradeScreen';
import { useShouldForceUpgrade } from './useVersionCheck';

/** Holds the whole app back while it is too old for the servers. */
export function ForceUpgrade({ children }: PropsWithChildren) {
  return useSettled(useShouldForceUpgrade()) ? <ForceUpgradeScreen /> : children;
}
