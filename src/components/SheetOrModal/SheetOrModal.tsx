import {
  SheetBackdrop,
  SheetBackground,
  SheetHandle,
  silentSheet,
  useBackAction,
  useSheetMargin,
} from '@bwk/kit/overlay';
import {
  type BottomSheetBackdropProps,
  BottomSheetModal,
  type BottomSheetModalProps,
  BottomSheetView,
} from '@gorhom/bottom-sheet';
import { type ComponentType, type ReactNode, type RefObject, useEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useHasScreenFocus } from '../useHasScreenFocus';

interface WrapperProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export interface SheetOrModalProps {
  visible: boolean;
  /** Called whenever the sheet has closed, perhaps twice for one closing. */
  onDismiss?: () => void;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /**
   * Takes the place of the view around the children; null leaves them bare. Only the sheet
   * library's own views measure themselves: any other needs `snapPoints`.
   */
  renderWrapper?: ComponentType<WrapperProps> | null;
  /** Settings of the sheet itself. They win over the component's own. */
  sheetProps?: Partial<Omit<BottomSheetModalProps, 'children' | 'onDismiss'>>;
}

/** A sheet that rises from the bottom edge, as high as its content unless `snapPoints` are given. */
export function SheetOrModal({ visible, ...sheet }: SheetOrModalProps) {
  // A sheet lies above all screens, so it would stay open after its own one has been left.
  const isShown = useHasScreenFocus() && visible;
  const latest = useRef<SheetRef>(null);

  return isShown ? <Sheet latest={latest} {...sheet} /> : null;
}

type SheetRef = RefObject<BottomSheetModal | null>;

interface SheetProps extends Omit<SheetOrModalProps, 'visible'> {
  /** The sheet opened last: an older one, still closing, has no say any more. */
  latest: RefObject<SheetRef | null>;
}

/** Shown by mounting and closed by unmounting; the library plays the closing to its end. */
function Sheet({ latest, onDismiss, children, style, renderWrapper, sheetProps = {} }: SheetProps) {
  const ref: SheetRef = useRef(null);
  const { top } = useSafeAreaInsets();
  const sheetMargin = useSheetMargin();

  useEffect(() => {
    latest.current = ref;
    ref.current?.present();
  }, [latest]);

  // Without a backdrop it is no question to the member but a part of the screen.
  const isModal = sheetProps.backdropComponent !== null;
  const canBeClosed = isModal && sheetProps.enablePanDownToClose !== false;
  useBackAction(canBeClosed, () => ref.current?.dismiss());

  const Wrapper = renderWrapper === undefined ? BottomSheetView : renderWrapper;

  return (
    <BottomSheetModal
      {...silentSheet}
      ref={ref}
      index={0}
      stackBehavior="push"
      topInset={top}
      android_keyboardInputMode="adjustResize"
      enableDynamicSizing={!sheetProps.snapPoints}
      handleComponent={SheetHandle}
      backgroundComponent={SheetBackground}
      backdropComponent={canBeClosed ? SheetBackdrop : FixedBackdrop}
      style={{ marginHorizontal: isModal ? sheetMargin : 0 }}
      {...sheetProps}
      onDismiss={() => {
        if (latest.current === ref) onDismiss?.();
      }}
    >
      {Wrapper ? <Wrapper style={StyleSheet.flatten(style)}>{children}</Wrapper> : children}
    </BottomSheetModal>
  );
}

const FixedBackdrop = (props: BottomSheetBackdropProps) => (
  <SheetBackdrop {...props} pressBehavior="none" />
);
