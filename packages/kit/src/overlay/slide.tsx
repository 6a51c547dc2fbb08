import { createContext, type PropsWithChildren, useContext, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

/** The library tells of no end when a finger has caught the sheet on its way. */
const LONGEST_SLIDE = 1500;

const IsSliding = createContext(false);

/** Whether a sheet slides. Kept outside React: a closing sheet outlives the component that opened it. */
export function createSlide() {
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

  function Provider({ children }: PropsWithChildren) {
    const value = useSyncExternalStore(subscribe, () => isSliding);
    return <IsSliding value={value}>{children}</IsSliding>;
  }

  return {
    Provider,
    start: () => set(true),
    end: () => set(false),
    leave() {
      isLeaving = true;
      set(true);
    },
  };
}

/** Swallows presses while its sheet slides: the second tap of a double tap was meant for something else. */
export function SlideShield() {
  if (!useContext(IsSliding)) return null;
  return <View collapsable={false} style={styles.shield} />;
}

const styles = StyleSheet.create({ shield: { position: 'absolute', inset: 0, zIndex: 1 } });
