import { useEffect } from 'react';
import { getReadyNavigation } from '@/navigation';

const openScreen = () => getReadyNavigation()?.getCurrentRoute()?.key;
let last: { screen?: string; field: HTMLInputElement } | undefined;

function noteField({ target }: Event) {
  last = { screen: openScreen(), field: target as HTMLInputElement };
}

/** A form that was sent is empty again. */
const isScreenFilledIn = () =>
  last !== undefined &&
  last.screen === openScreen() &&
  !(last.field.isConnected && last.field.value === '');

/** Tells whether the open screen holds a text or a file of the member, guarded or not. */
export function useFilledInScreen() {
  useEffect(() => {
    const types = ['input', 'drop'];
    for (const type of types) document.addEventListener(type, noteField, { capture: true });
    return () => {
      for (const type of types) document.removeEventListener(type, noteField, { capture: true });
    };
  }, []);
  return isScreenFilledIn;
}
