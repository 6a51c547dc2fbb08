import { useBottomSheetModalInternal } from '@gorhom/bottom-sheet';
import { Portal } from '@gorhom/portal';
import { type ReactNode, useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react';
import { StyleSheet, type View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useBackAction } from './useBackAction';
import { useInertBackground } from './useInertBackground';

type OverlayProps = {
  children: ReactNode;
  /** Called for Android's back button and Escape. Without it they do nothing, beneath included. */
  onBack?: () => void;
  testID?: string;
};

/**
 * A full-screen layer that fades in over the whole app. It lies in the host of the bottom sheets,
 * so whichever opened last is on top. Contexts of the calling screen don't reach its children.
 */
export function Overlay({ children, onBack, testID }: OverlayProps) {
  const host = useBottomSheetModalInternal(true);
  const [outlet] = useState(createOutlet);
  useLayoutEffect(() => outlet.show(children));
  useBackAction(true, onBack);

  const layer = <Layer outlet={outlet} testID={testID} />;
  return host ? <Portal hostName={host.hostName}>{layer}</Portal> : layer;
}

function Layer({ outlet, testID }: { outlet: Outlet; testID?: string }) {
  const ref = useRef<View>(null);
  const content = useSyncExternalStore(outlet.subscribe, outlet.content);
  useInertBackground(ref);

  return (
    <Animated.View
      ref={ref}
      entering={FadeIn}
      exiting={FadeOut}
      style={StyleSheet.absoluteFill}
      role="dialog"
      aria-modal
      accessible={false}
      testID={testID}
    >
      {content}
    </Animated.View>
  );
}

type Outlet = ReturnType<typeof createOutlet>;

/**
 * Hands new children to the portal in the same update. The portal alone is a beat late, and a text
 * field drawn a beat late loses its caret position in browsers.
 */
function createOutlet() {
  let current: ReactNode = null;
  const listeners = new Set<() => void>();
  return {
    content: () => current,
    show(children: ReactNode) {
      current = children;
      for (const listener of listeners) listener();
    },
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}
