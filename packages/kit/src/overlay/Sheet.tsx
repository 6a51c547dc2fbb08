import { BottomSheetModal, type BottomSheetModalProps } from '@gorhom/bottom-sheet';
import {
  type ReactNode,
  type RefObject,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { Keyboard } from 'react-native';
import { Easing } from 'react-native-reanimated';
import { useIsOpenerInFront } from './OverlayHost';
import { SheetBackground, SheetHandle, silentSheet } from './SheetParts';
import { createSlide, SlideShield } from './slide';
import { DOUBLE_TAP_MS } from './TapShield';
import { useBackAction } from './useBackAction';
import { useOutlet } from './useOutlet';

export type SheetProps = Omit<BottomSheetModalProps, 'children' | 'containerComponent' | 'name'> & {
  children: ReactNode;
  /** Whether Android's back key and Escape close it. */
  closesOnBack: boolean;
};

/**
 * A closing sheet takes presses until it is gone: also the second tap of a double tap, which would
 * press what lies beneath. On some hosts the library's own slide is a spring that hardly ends.
 */
const SLIDE = { duration: DOUBLE_TAP_MS, easing: Easing.out(Easing.exp) };

/**
 * A bottom sheet that is there while `isOpen` and its screen is in front, and plays its closing to
 * the end. Every opening gets a sheet of its own: told to dismiss after it has closed by itself,
 * a sheet of the library never shows again.
 */
export const Sheet = ({ isOpen, ...props }: SheetProps & { isOpen: boolean }) =>
  isOpen ? <Opening {...props} /> : null;

/** Lasts until the opener closes the sheet: `onDismiss` tells only of other closings. */
function Opening(props: SheetProps) {
  const latest = useRef<object>(null);
  const isInFront = useIsOpenerInFront();
  // A layout effect would also end when the navigator freezes a screen that the member has left.
  useEffect(
    () => () => {
      latest.current = null;
    },
    [],
  );
  return isInFront ? <OpenSheet latest={latest} {...props} /> : null;
}

type OpenSheetProps = SheetProps & {
  /** The sheet opened last. An older sheet that is still closing must not call `onDismiss`. */
  latest: RefObject<object | null>;
};

function OpenSheet({
  latest,
  closesOnBack,
  onAnimate,
  onChange,
  onDismiss,
  children,
  ...props
}: OpenSheetProps) {
  const ref = useRef<BottomSheetModal>(null);
  const hasRisen = useRef(false);
  // A sheet without a backdrop asks the member nothing: it is a part of the screen.
  const isPartOfScreen = props.backdropComponent === null;
  const [slide] = useState(() => createSlide(isPartOfScreen));
  const content = useOutlet(children);

  useEffect(() => {
    const modal = ref.current;
    latest.current = ref;
    slide.start();
    modal?.present();
    return () => {
      slide.leave();
      // The library ignores an unmount before its animation starts: the sheet would rise and stay.
      if (!hasRisen.current) modal?.dismiss();
    };
  }, [latest, slide]);

  // A sheet makes room only for the keyboard of its own fields.
  useLayoutEffect(() => {
    if (!isPartOfScreen && Keyboard.isVisible()) Keyboard.dismiss();
  }, [isPartOfScreen]);

  useBackAction(closesOnBack, () => (hasRisen.current ? ref.current?.dismiss() : onDismiss?.()));

  return (
    <BottomSheetModal
      {...silentSheet}
      stackBehavior="push"
      animationConfigs={SLIDE}
      keyboardBlurBehavior="restore"
      handleComponent={SheetHandle}
      backgroundComponent={SheetBackground}
      {...props}
      ref={ref}
      containerComponent={slide.Container}
      onAnimate={(...movement) => {
        slide.start();
        onAnimate?.(...movement);
      }}
      onChange={(...place) => {
        hasRisen.current = true;
        slide.end();
        onChange?.(...place);
      }}
      onDismiss={() => {
        if (latest.current === ref) onDismiss?.();
      }}
    >
      {content}
      <SlideShield />
    </BottomSheetModal>
  );
}
