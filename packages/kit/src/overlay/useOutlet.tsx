import { type ReactNode, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { useCarriedContexts } from './OverlayHost';

/**
 * Hands new content to a portal in the same update, with the contexts that it carries. The portal
 * alone is a beat late, and a text field drawn a beat late loses letters and its caret in browsers.
 */
export function useOutlet(content: ReactNode): ReactNode {
  const carry = useCarriedContexts();
  const [outlet] = useState(createOutlet);
  useLayoutEffect(() => outlet.show(carry(content)));
  return <Outlet outlet={outlet} />;
}

const Outlet = ({ outlet }: { outlet: ReturnType<typeof createOutlet> }) =>
  useSyncExternalStore(outlet.subscribe, outlet.content);

function createOutlet() {
  let current: ReactNode = null;
  const listeners = new Set<() => void>();
  return {
    content: () => current,
    show(content: ReactNode) {
      current = content;
      for (const listener of listeners) listener();
    },
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}
