import { useLayoutEffect, useSyncExternalStore } from 'react';

let menuWidth = 0;
const listeners = new Set<() => void>();

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

function set(width: number) {
  menuWidth = width;
  for (const listener of listeners) listener();
}

/** How much of the window's left side a menu takes: sheets and toasts belong to the page beside it. */
export const useSideMenuWidth = () => useSyncExternalStore(subscribe, () => menuWidth);

/** For the menu: it tells its width for as long as it is there. */
export function useTellSideMenuWidth(width: number) {
  useLayoutEffect(() => {
    set(width);
    return () => set(0);
  }, [width]);
}
