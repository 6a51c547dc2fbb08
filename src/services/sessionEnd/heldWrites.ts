import { AppState } from 'react-native';
import { captureException } from '@/services/telemetry';
import { keepUrgentTimers } from './urgentTimers';

export interface HeldWrite {
  /** Sends it now, if that hasn't happened yet. Resolves once it has ended, and never fails. */
  send(): Promise<unknown>;
  /** Takes it back, unless it is on its way already. */
  drop(): void;
}

const heldWrites = new Set<HeldWrite>();

/** Whether a write waits or is on its way: it would be lost if the app ended now. */
export const hasHeldWrites = () => heldWrites.size > 0;

/**
 * Holds a write back, so that it can be undone or replaced. It goes out when the time is up, or
 * sooner: when the member logs out, or leaves the app, where Android stops all timers.
 */
export function holdWrite(write: () => Promise<unknown>, milliseconds: number): HeldWrite {
  let isWaiting = true;
  let sending: Promise<unknown> = Promise.resolve();

  function stopWaiting() {
    isWaiting = false;
    clearTimeout(timer);
  }

  const held: HeldWrite = {
    send() {
      if (isWaiting) {
        stopWaiting();
        sending = write()
          .catch(error => captureException(error, { tags: { module: 'heldWrites' } }))
          .finally(() => heldWrites.delete(held));
      }
      return sending;
    },
    drop() {
      if (!isWaiting) return;
      stopWaiting();
      heldWrites.delete(held);
    },
  };
  const timer = setTimeout(held.send, milliseconds);
  heldWrites.add(held);
  return held;
}

export const sendHeldWrites = () => Promise.all([...heldWrites].map(write => write.send()));

export function dropHeldWrites() {
  for (const write of heldWrites) write.drop();
}

AppState.addEventListener('change', state => {
  const isInBackground = state === 'background';
  keepUrgentTimers(isInBackground);
  if (isInBackground) void sendHeldWrites();
});
