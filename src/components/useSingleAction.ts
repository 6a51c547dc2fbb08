import { useRef, useState } from 'react';

/**
 * One press, one action: while `action` is under way, further calls do nothing. State alone can't
 * promise that, as both taps of a double tap may come before the next render.
 *
 *     const [send, isSending] = useSingleAction(() => sendRequest().catch(showFailureToast));
 */
export function useSingleAction<Args extends unknown[]>(
  action: (...args: Args) => unknown,
): [run: (...args: Args) => Promise<void>, isRunning: boolean] {
  const isUnderWay = useRef(false);
  const [isRunning, setIsRunning] = useState(false);

  async function run(...args: Args) {
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    setIsRunning(true);
    await (async () => action(...args))().finally(() => {
      isUnderWay.current = false;
      setIsRunning(false);
    });
  }

  return [run, isRunning];
}
