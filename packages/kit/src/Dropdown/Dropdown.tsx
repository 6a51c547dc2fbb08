import { createTessalStyles } from '@bwk/style';
import type { BottomSheetBackdropProps, BottomSheetHandleProps } from '@gorhom/bottom-sheet';
import type { FunctionComponent, ReactNode } from 'react';
import { Sheet, SheetBackdrop, useSheetMargins } from '../overlay';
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
export function Dropdown<Option>({
  renderTrigger,
  presented,
  renderHeader,
  snapPoints = DEFAULT_SNAP_POINTS,
  isDetached = false,
  ...menu
}: DropdownProps<Option>) {
  const { top, bottom } = useDropdownInsets();
  const margins = useSheetMargins(isDetached ? 24 : 0);

  return (
    <>
      {renderTrigger()}
      <Sheet
        isOpen={presented}
        closesOnBack
        onDismiss={() => menu.onChangePresented(false)}
        snapPoints={snapPoints}
        enableDynamicSizing={false}
        topInset={top}
        detached={isDetached}
        bottomInset={isDetached ? bottom : 0}
        {...(renderHeader && { handleComponent: renderHeader })}
        backdropComponent={Backdrop}
        style={[styles.sheet, margins]}
      >
        <DropdownMenu {...menu} />
      </Sheet>
    </>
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
