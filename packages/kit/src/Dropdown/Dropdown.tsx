import { createTessalStyles } from '@bwk/style';
import {
  type BottomSheetBackdropProps,
  type BottomSheetHandleProps,
  BottomSheetModal,
} from '@gorhom/bottom-sheet';
import { type FunctionComponent, type ReactNode, type RefObject, useEffect, useRef } from 'react';
import {
  SheetBackdrop,
  SheetBackground,
  SheetHandle,
  silentSheet,
  useBackAction,
  useSheetMargin,
} from '../overlay';
import { DropdownMenu, type DropdownMenuProps } from './DropdownMenu';
import { useDropdownInsets } from './toolkit';

export type DropdownProps<Option> = DropdownMenuProps<Option> & {
  renderTrigger: () => ReactNode;
  presented: boolean;
  /** Drawn as the sheet's handle, above the list. Keep it the same across redraws. */
  renderHeader?: FunctionComponent<BottomSheetHandleProps>;
  /** Heights at which the sheet rests, lowest first. */
  snapPoints?: (string | number)[];
  /** The sheet floats above the bottom edge. */
  isDetached?: boolean;
};

const DEFAULT_SNAP_POINTS = ['25%', '100%'];

/** A choice among options in a sheet; the caller draws the trigger and holds the state. */
export function Dropdown<Option>({ renderTrigger, presented, ...sheet }: DropdownProps<Option>) {
  const openings = useRef(0);

  return (
    <>
      {renderTrigger()}
      {presented ? <Sheet {...sheet} openings={openings} /> : null}
    </>
  );
}

type SheetProps<Option> = Omit<DropdownProps<Option>, 'renderTrigger' | 'presented'> & {
  openings: RefObject<number>;
};

/**
 * Opened by mounting and closed by unmounting, which the library plays to its end. Told to dismiss
 * after it has closed by itself, a sheet of the library would never show again.
 */
function Sheet<Option>({
  openings,
  renderHeader,
  snapPoints = DEFAULT_SNAP_POINTS,
  isDetached = false,
  ...menu
}: SheetProps<Option>) {
  const sheet = useRef<BottomSheetModal>(null);
  const opening = useRef(0);
  const { top, bottom } = useDropdownInsets();
  const marginHorizontal = useSheetMargin(isDetached ? 24 : 0);
  const close = () => menu.onChangePresented(false);

  useEffect(() => {
    openings.current += 1;
    opening.current = openings.current;
    sheet.current?.present();
  }, [openings]);

  useBackAction(true, close);

  return (
    <BottomSheetModal
      {...silentSheet}
      ref={sheet}
      // An earlier sheet that is still closing has no say over a later one.
      onDismiss={() => opening.current === openings.current && close()}
      stackBehavior="push"
      snapPoints={snapPoints}
      enableDynamicSizing={false}
      topInset={top}
      detached={isDetached}
      bottomInset={isDetached ? bottom : 0}
      keyboardBehavior="interactive"
      keyboardBlurBehavior="restore"
      android_keyboardInputMode="adjustResize"
      handleComponent={renderHeader ?? SheetHandle}
      backgroundComponent={SheetBackground}
      backdropComponent={Backdrop}
      style={[styles.sheet, { marginHorizontal }]}
    >
      <DropdownMenu {...menu} />
    </BottomSheetModal>
  );
}

const Backdrop = (props: BottomSheetBackdropProps) => <SheetBackdrop {...props} opacity={0.1} />;

const styles = createTessalStyles(({ palette, spacing }) => ({
  sheet: {
    borderRadius: spacing(2),
    elevation: 5,
    shadowColor: palette.tessal.tokenColorBlack,
    shadowOpacity: 0.25,
    shadowRadius: 4,
    shadowOffset: { width: 0, height: 2 },
  },
}));
