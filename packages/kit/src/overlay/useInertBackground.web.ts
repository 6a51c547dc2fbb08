import { type RefObject, useEffect, useLayoutEffect, useState } from 'react';
import type { View } from 'react-native';

const coverCounts = new Map<HTMLElement, number>();

function cover(element: HTMLElement, change: 1 | -1) {
  const count = (coverCounts.get(element) ?? 0) + change;
  element.inert = count > 0;
  if (count > 0) coverCounts.set(element, count);
  else coverCounts.delete(element);
}

function pathFrom(element: Element | null): HTMLElement[] {
  return element ? [element as HTMLElement, ...pathFrom(element.parentElement)] : [];
}

/** For each layer, the element that had the focus before, followed by that element's parents. */
const openers = new WeakMap<HTMLElement, HTMLElement[]>();

/** If the opener is gone, the next Tab goes on from the place in which it stood. */
function returnFocus([opener, ...around]: HTMLElement[]) {
  // The browser's copy of a closed overlay may still hold the opener.
  if (opener?.isConnected && !opener.closest('[aria-hidden="true"]')) {
    return opener.focus({ preventScroll: true });
  }
  // One dialog has taken the place of another, or closed with it.
  const earlier = around.find(element => openers.has(element) && !element.isConnected);
  if (earlier) return returnFocus(openers.get(earlier)!);
  const place = around.find(element => element.isConnected);
  if (!place || place === document.body) return;
  place.tabIndex = -1;
  place.focus({ preventScroll: true });
  place.blur();
  place.removeAttribute('tabindex');
}

/** Keeps keyboard focus and screen readers out of what lies beneath, and brings the focus back. */
export function useInertBackground(overlay: RefObject<View | null>) {
  // Read before anything in the overlay can take the focus.
  const [opener] = useState(() => pathFrom(document.activeElement));

  // A copy of the closed overlay stays to fade out: screen readers must pass over it.
  useLayoutEffect(() => {
    const element = overlay.current as unknown as HTMLElement;
    element.removeAttribute('aria-hidden');
    return () => element.setAttribute('aria-hidden', 'true');
  }, [overlay]);

  useEffect(() => {
    const element = overlay.current as unknown as HTMLElement;
    // A sheet lies beside its backdrop.
    for (const part of [element, element.nextElementSibling]) {
      if (part) openers.set(part as HTMLElement, opener);
    }
    const beneath: HTMLElement[] = [];
    for (let node = element.previousElementSibling; node; node = node.previousElementSibling) {
      beneath.push(node as HTMLElement);
    }
    for (const node of beneath) cover(node, 1);
    if (!element.contains(document.activeElement)) element.focus({ preventScroll: true });
    return () => {
      for (const node of beneath) cover(node, -1);
      returnFocus(opener);
    };
  }, [overlay, opener]);
}
