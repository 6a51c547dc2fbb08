import { useBottomSheetModalInternal } from '@gorhom/bottom-sheet';
import { Portal } from '@gorhom/portal';
import {
  Activity,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useId,
  useLayoutEffect,
  useRef,
} from 'react';
import { Keyboard, StyleSheet, type View } from 'react-native';
import Animated, { type CSSAnimationProperties, FadeOut } from 'react-native-reanimated';
import { useIsOpenerInFront } from './OverlayHost';
import { DOUBLE_TAP_MS, TapShield } from './TapShield';
import { useBackAction } from './useBackAction';
import { useInertBackground } from './useInertBackground';
import { useOutlet } from './useOutlet';

type OverlayProps = {
  children: ReactNode;
  /** Called for Android's back button and Escape. Without `onBack` both keys do nothing at all. */
  onBack?: () => void;
  /** The overlay looks like a page of its own, so the browser's Back closes it too. */
  isPage?: boolean;
  /** Called when the member leaves the opener's screen. Left open, it shows again on their return. */
  onLeave?: () => void;
  /** What screen readers call the overlay. */
  label?: string;
  testID?: string;
};

/**
 * A full-screen layer that fades in over the whole app. It lies in the host of the bottom sheets,
 * so whichever opened last is on top. Its children have the contexts around the host and those it carries.
 */
export function Overlay({ children, onBack, isPage, onLeave, ...names }: OverlayProps) {
  const host = useBottomSheetModalInternal(true);
  const id = useId();
  const content = useOutlet(children);

  const isInFront = useIsOpenerInFront();
  useBackAction(isInFront, onBack, isPage);
  const leave = useEffectEvent(() => onLeave?.());
  useEffect(() => {
    if (!isInFront) leave();
  }, [isInFront]);

  // The keyboard would lie above the overlay, and go on typing into the screen beneath.
  useLayoutEffect(() => {
    if (Keyboard.isVisible()) Keyboard.dismiss();
  }, []);

  // The host draws a list: without a key the layer is built anew when a sheet before it goes.
  const layer = (
    <Activity key={id} mode={isInFront ? 'visible' : 'hidden'}>
      <Layer {...names}>{content}</Layer>
    </Activity>
  );
  return host ? <Portal hostName={host.hostName}>{layer}</Portal> : layer;
}

type LayerProps = Pick<OverlayProps, 'label' | 'testID' | 'children'>;

function Layer({ children, label, testID }: LayerProps) {
  const ref = useRef<View>(null);
  useInertBackground(ref);

  return (
    <Animated.View
      ref={ref}
      exiting={fadeOut}
      style={[StyleSheet.absoluteFill, styles.layer, fadeIn]}
      tabIndex={-1}
      role="dialog"
      aria-modal
      aria-label={label}
      accessible={false}
      testID={testID}
    >
      {children}
      <TapShield />
    </Animated.View>
  );
}

// Not `entering`, which starts hidden in browsers: nothing hidden can take the focus.
const fadeIn: CSSAnimationProperties = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: 200,
};

// The fading layer still takes a double tap's second tap, which would press the screen beneath.
const fadeOut = FadeOut.duration(DOUBLE_TAP_MS);

// The layer takes the focus only to hand it on: no ring around the window.
const styles = StyleSheet.create({ layer: { outlineStyle: 'solid', outlineWidth: 0 } });
