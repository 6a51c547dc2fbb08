import { DOUBLE_TAP_MS } from '@bwk/kit/overlay';
import { useRef, useState } from 'react';

interface SingleActionOptions {
  /** False for actions that code starts, and for presses that may follow each other at once. */
  rests?: boolean;
}

/**
 * One press, one action: while `action` is under way, further calls do nothing. State alone can't
 * promise that, as both taps of a double tap may come before the next render. A fast action can
 * end between the two taps, so it counts as running for the length of a double tap afterwards: a
 * button that takes no press should look so.
 *
 *     const [send, isSending] = useSingleAction(() => sendRequest().catch(showFailureToast));
 */
export function useSingleAction<Args extends unknown[]>(
  action: (...args: Args) => unknown,
  { rests = true }: SingleActionOptions = {},
): [run: (...args: Args) => Promise<void>, isRunning: boolean] {
  const isHeld = useRef(false);
  const [isRunning, setIsRunning] = useState(false);

  function release() {
    isHeld.current = false;
    setIsRunning(false);
  }

  async function run(...args: Args) {
    if (isHeld.current) return;
    isHeld.current = true;
    setIsRunning(true);
    await (async () => action(...args))().finally(() => {
      if (rests) setTimeout(release, DOUBLE_TAP_MS);
      else release();
    });
  }

  return [run, isRunning];
}
