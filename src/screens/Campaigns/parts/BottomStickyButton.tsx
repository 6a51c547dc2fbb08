import { Button } from '@bwk/kit';
import { TapShield } from '@bwk/kit/overlay';
import { createTessalStyles, spacing } from '@bwk/style';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BOTTOM_STICKY_BUTTON_LABEL } from '../texts';
import { layout } from './layout';

interface BottomStickyButtonProps {
  handleOnPress: () => void;
  isButtonVisible: boolean;
  label?: string;
  isDisabled?: boolean;
  testID?: string;
}

const BUTTON_AND_MARGINS = spacing(14);

/** Lets the last row of a page be scrolled clear of its `BottomStickyButton`. */
export const useRoomForButton = () => ({
  paddingBottom: BUTTON_AND_MARGINS + useSafeAreaInsets().bottom,
});

/** Lies over the end of a page, which leaves room for it with `useRoomForButton`. */
export function BottomStickyButton({
  handleOnPress,
  isButtonVisible,
  label = BOTTOM_STICKY_BUTTON_LABEL,
  isDisabled,
  testID = 'bottom-sticky-button',
}: BottomStickyButtonProps) {
  const { bottom } = useSafeAreaInsets();

  if (!isButtonVisible) return null;
  return (
    <View style={[layout.column, styles.bar, { paddingBottom: spacing(2) + bottom }]}>
      <Button
        block
        variant="secondary"
        label={label}
        isDisabled={isDisabled}
        onPress={() => handleOnPress()}
        testID={testID}
      />
      {/* It appears at a choice, and can come to lie where that was made. */}
      <TapShield />
    </View>
  );
}

const styles = createTessalStyles(({ palette: { tessal } }) => ({
  bar: {
    position: 'absolute',
    bottom: 0,
    paddingTop: spacing(2),
    borderTopWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
}));
