import { BackHandler } from 'react-native';
import { IS_WEB } from '../constants';

type Handler = () => boolean | null | undefined;

/**
 * Each press uses up one history entry. They are laid in ahead, at the member's own taps: Chrome's
 * Back skips entries that a page adds unasked.
 */
const SPARE_ENTRIES = 10;

const currentEntry = (): number | undefined => history.state?.backKeyEntry;

/** Alerts and the date picker stand for the system's own dialogs, which get the key before the app. */
function closeSystemDialog() {
  const dialog = document.querySelector<HTMLDialogElement>('dialog[open]');
  dialog?.close();
  return dialog !== null;
}

const pages: (() => void)[] = [];

/** For an overlay that looks like a page of its own: the web edition's Back closes it first. */
export function closeByBrowserBack(close: () => void) {
  pages.push(close);
  return () => void pages.splice(pages.indexOf(close), 1);
}

/** Undoes the browser's step before the navigation hears of it, and closes the overlay in its place. */
function closePagesFirst() {
  let isReturning = false;
  window.addEventListener('popstate', event => {
    const close = pages.at(-1);
    if (!close && !isReturning) return;
    event.stopImmediatePropagation();
    isReturning = !isReturning;
    if (isReturning) history.forward();
    else close?.();
  });
}

/**
 * Makes the browser's Back Android's back key: it asks the handlers of `BackHandler`, the latest
 * first, then `goBack`, and leaves the app if none takes it. The web edition's Back stays its own.
 */
export function emulateBackKey(goBack: () => boolean = () => false) {
  const handlers = new Set<Handler>();
  BackHandler.addEventListener = (_name, handler) => {
    handlers.add(handler);
    return { remove: () => void handlers.delete(handler) };
  };
  if (IS_WEB) return closePagesFirst();

  let entry = currentEntry() ?? 0;
  history.replaceState({ backKeyEntry: entry }, '');
  const layInEntries = () => {
    while (entry < SPARE_ENTRIES) history.pushState({ backKeyEntry: ++entry }, '');
  };
  BackHandler.exitApp = () => history.go(-(entry + 1));

  window.addEventListener('popstate', () => {
    const before = entry;
    entry = currentEntry() ?? entry;
    if (entry >= before) return;
    const isTaken = [goBack, ...handlers, closeSystemDialog].reverse().some(handler => handler());
    if (!isTaken) BackHandler.exitApp();
    else if (entry === 0) layInEntries();
  });
  window.addEventListener('click', layInEntries, true);
  window.addEventListener('pageshow', layInEntries);
  layInEntries();
}
