/*
 * Draws a small checkbox in two forms: one that takes presses and one that is only the mark, for
 * use inside another pressable. Both share the box style, the colours, the tick and the root test
 * id, so they look alike and tests find either in the same way. Neither holds the checked state;
 * the caller passes it in and changes it after a press.
 */
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Icon } from '../Icon/Icon';
import { Pressable } from '../Pressable';

type CheckboxProps = {
  isChecked?: boolean;
  disabled?: boolean;
  onPress?: () => void;
  onPressIn?: () => void;
  onPressOut?: () => void;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
};

const testIds = createTestIds('kernwell-native-checkbox', { CHECK: 'check' });
const { tokenColorBlueGrey, tokenColorDarkGrey, tokenColorPrimaryWhite, tokenColorSystemGreen } =
  palette.tessal;

export function Checkbox({
  isChecked = false,
  disabled = false,
  onPress,
  onPressIn,
  onPressOut,
  style,
  accessibilityLabel,
  testID = testIds.ROOT,
}: CheckboxProps) {
  // The 16-point box asks for 12 points of hitSlop on each side: 12 + 16 + 12 = 40. The caller's
  // style comes last and so wins over size and colours.
  return (
    <Pressable
      testID={testID}
      role="checkbox"
      aria-label={accessibilityLabel}
      aria-checked={isChecked}
      disabled={disabled}
      hitSlop={12}
      onPress={onPress}
      onPressIn={onPressIn}
      onPressOut={onPressOut}
      style={[styles.box, boxColors(isChecked, disabled), style]}
    >
      {isChecked && <Tick />}
    </Pressable>
  );
}

/** The box alone, in a row that takes the presses itself. */
export const CheckboxMark = ({
  isChecked,
  disabled,
}: {
  isChecked: boolean;
  disabled: boolean;
}) => (
  <View testID={testIds.ROOT} style={[styles.box, boxColors(isChecked, disabled)]}>
    {isChecked && <Tick />}
  </View>
);

const Tick = () => (
  <Icon name="check" size={10} color={tokenColorPrimaryWhite} testID={testIds.CHECK} />
);

/**
 * Unchecked returns no background, so the box shows what lies behind it; checked uses one colour
 * for border and fill.
 */
function boxColors(isChecked: boolean, disabled: boolean) {
  if (!isChecked) return { borderColor: disabled ? tokenColorBlueGrey : tokenColorDarkGrey };
  const color = disabled ? tokenColorBlueGrey : tokenColorSystemGreen;
  return { borderColor: color, backgroundColor: color };
}

Checkbox.testIds = testIds;

const styles = createTessalStyles(() => ({
  box: {
    width: 16,
    height: 16,
    borderWidth: 1,
    borderRadius: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
}));
