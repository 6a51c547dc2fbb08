import { useAtom } from 'jotai';
import { unwrap } from 'jotai/utils';
import { atomWithAsyncStorage } from '@/state';

const hasDismissedInAppMessagingInfoBoxAtom = unwrap(
  atomWithAsyncStorage('@BWK_IN_APP_MESSAGING_HINT_DISMISSED', false, { getOnInit: true }),
);

/** Stays with the device, whoever signs in. */
export function useDismissedHint() {
  const [hasDismissed, setHasDismissed] = useAtom(hasDismissedInAppMessagingInfoBoxAtom);
  return { hasDismissed, dismissHint: () => setHasDismissed(true) };
}
