import { Portal } from '@gorhom/portal';
import { createContext, type PropsWithChildren, useContext, useSyncExternalStore } from 'react';
import { TapShield } from './TapShield';

/** Ends a slide that a finger has caught on its way: the library doesn't report its end. */
const LONGEST_SLIDE = 1500;

const IsSliding = createContext(false);

/** The host of the sheets that are parts of a screen: below every other sheet and overlay. */
export const SCREEN_PARTS = 'screen-parts';

/** Whether a sheet slides. Kept outside React: a closing sheet outlives the component that opened it. */
export function createSlide(isPartOfScreen: boolean) {
  let isSliding = true;
  let isLeaving = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const listeners = new Set<() => void>();

  function subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }

  function set(next: boolean) {
    clearTimeout(timer);
    isSliding = next || isLeaving;
    if (next && !isLeaving) timer = setTimeout(() => set(false), LONGEST_SLIDE);
    for (const listener of listeners) listener();
  }

  function Sliding({ children }: PropsWithChildren) {
    const value = useSyncExternalStore(subscribe, () => isSliding);
    return <IsSliding value={value}>{children}</IsSliding>;
  }

  const SlidingPart = ({ children }: PropsWithChildren) => (
    <Portal hostName={SCREEN_PARTS}>
      <Sliding>{children}</Sliding>
    </Portal>
  );

  return {
    Container: isPartOfScreen ? SlidingPart : Sliding,
    start: () => set(true),
    end: () => set(false),
    leave() {
      isLeaving = true;
      set(true);
    },
  };
}

/** The shield of a sheet, which moves under the finger for as long as it slides. */
export const SlideShield = () => <TapShield isHeld={useContext(IsSliding)} />;
