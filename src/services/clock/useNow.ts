import { millisecondsInMinute } from 'date-fns/constants';
import { isSameMinute } from 'date-fns/isSameMinute';
import { isToday } from 'date-fns/isToday';
import { startOfTomorrow } from 'date-fns/startOfTomorrow';
import { useState, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

/** When the present day was first seen, or the member last came back to the app. */
let renewedAt = new Date();
const readers = new Set<() => void>();
let stopWatching = () => {};

function getRenewedAt() {
  if (!isToday(renewedAt)) renewedAt = new Date();
  return renewedAt;
}

/** When the present minute was first seen. */
let minute = new Date();

function getMinute() {
  if (!isSameMinute(minute, new Date())) minute = new Date();
  return minute;
}

function tellReaders() {
  for (const read of readers) read();
}

function watch() {
  let timer: ReturnType<typeof setTimeout>;
  function wait() {
    // Past midnight, as some rules count whole days from now.
    const untilTomorrow = startOfTomorrow().getTime() - Date.now() + 1;
    // Never longer than a minute: a timer stands still while the computer sleeps.
    timer = setTimeout(look, Math.min(untilTomorrow, millisecondsInMinute));
  }
  function look() {
    tellReaders();
    wait();
  }
  wait();

  const subscription = AppState.addEventListener('change', state => {
    if (state !== 'active') return;
    renewedAt = new Date();
    tellReaders();
  });
  return () => {
    clearTimeout(timer);
    subscription.remove();
  };
}

function subscribe(read: () => void) {
  if (readers.size === 0) stopWatching = watch();
  readers.add(read);
  return () => {
    readers.delete(read);
    if (readers.size === 0) stopWatching();
  };
}

/** The present time, for what goes by the minute: the caller is drawn again with each new one. */
export const useNow = (): Date => useSyncExternalStore(subscribe, getMinute);

/**
 * The present time, for what goes by the day. The caller is drawn again with a new one when another
 * day begins and when the member comes back to the app; until then it stays the same.
 */
export function useToday(): Date {
  const latest = useSyncExternalStore(subscribe, getRenewedAt);
  const [opening] = useState(() => ({ latest, now: new Date() }));
  return latest === opening.latest ? opening.now : latest;
}
