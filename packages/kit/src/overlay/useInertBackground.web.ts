import { type RefObject, useEffect } from 'react';
import type { View } from 'react-native';

const coverCounts = new Map<HTMLElement, number>();

function cover(element: HTMLElement, change: 1 | -1) {
  const count = (coverCounts.get(element) ?? 0) + change;
  element.inert = count > 0;
  if (count > 0) coverCounts.set(element, count);
  else coverCounts.delete(element);
}

/** Keeps keyboard focus and screen readers out of what lies beneath, and brings the focus back. */
export function useInertBackground(overlay: RefObject<View | null>) {
  useEffect(() => {
    const element = overlay.current as unknown as HTMLElement;
    const focused = document.activeElement as HTMLElement | null;
    const beneath: HTMLElement[] = [];
    for (let node = element.previousElementSibling; node; node = node.previousElementSibling) {
      beneath.push(node as HTMLElement);
    }
    for (const node of beneath) cover(node, 1);
    return () => {
      for (const node of beneath) cover(node, -1);
      focused?.focus();
    };
  }, [overlay]);
}
