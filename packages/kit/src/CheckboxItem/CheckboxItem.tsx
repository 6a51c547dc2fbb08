/*
 * Draws a full-width checkbox row with a label, optional icons and an optional warning below it.
 * The row itself takes the presses, and the mark inside is display only, so one press gives one
 * call. The checked state belongs to the caller; the component keeps just the pressed state, for
 * its highlight. A disabled row still reacts to presses, but sends them to a different handler and
 * doesn't light up.
 */
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { useState } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { CheckboxMark } from '../Checkbox/Checkbox';
import { Icon, type IconName } from '../Icon/Icon';
import { Pressable } from '../Pressable';
import { Typography, type TypographyStyleName } from '../Typography/Typography';

type CheckboxItemProps = {
  label: string;
  isChecked?: boolean;
  /** Greys the row; presses then go to `onPressDisabled`. */
  disabled?: boolean;
  /**
   * Gets no new value; the caller flips isChecked itself.
   */
  onPress?: () => void;
  onPressDisabled?: () => void;
  textVariant?: TypographyStyleName;
  textStyle?: StyleProp<TextStyle>;
  /** Replaces the checkbox. */
  iconLeftId?: IconName;
  /**
   * Has an effect only together with iconLeftId.
   */
  iconLeftSize?: number;
  iconRightId?: IconName;
  iconRightSize?: number;
  /**
   * Sits outside the pressable, so a press on it doesn't count as a press on the row.
   */
  warningText?: string;
  warningTextVariant?: TypographyStyleName;
  warningTextStyles?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

const testIds = createTestIds('kernwell-native-checkbox-item', {
  LABEL: 'label',
  RIGHT_ICON: 'right-icon',
  LEFT_ICON: 'left-icon',
});

const { tessal } = palette;

export function CheckboxItem({
  label,
  isChecked = false,
  disabled = false,
  onPress,
  onPressDisabled,
  textVariant = 'textLink',
  textStyle,
  iconLeftId,
  iconLeftSize = 24,
  iconRightId,
  iconRightSize = 24,
  warningText,
  warningTextVariant = 'labelRegular',
  warningTextStyles,
  style,
  testID = testIds.ROOT,
}: CheckboxItemProps) {
  // Kept in state because the style callback below reads only hovered; the press handlers supply
  // the other half of the highlight.
  const [isPressed, setIsPressed] = useState(false);

  // The row sets aria-disabled and not disabled, since its presses must still arrive for
  // onPressDisabled. Storing !disabled on press-in keeps the highlight off in that case. The
  // caller's style follows rowActive, so a background given there also hides the highlight.
  return (
    <>
      <Pressable
        testID={testID}
        onPress={disabled ? onPressDisabled : onPress}
        onPressIn={() => setIsPressed(!disabled)}
        onPressOut={() => setIsPressed(false)}
        role="checkbox"
        aria-checked={isChecked}
        aria-disabled={disabled}
        aria-label={label}
        style={({ hovered }) => [
          styles.row,
          (isPressed || (hovered && !disabled)) && styles.rowActive,
          style,
        ]}
      >
        {iconLeftId ? (
          <Icon
            testID={testIds.LEFT_ICON}
            name={iconLeftId}
            size={iconLeftSize}
            color={isChecked ? tessal.tokenColorSystemGreen : tessal.tokenColorLightGrey}
          />
        ) : (
          <CheckboxMark isChecked={isChecked} disabled={disabled} />
        )}
        <Typography
          testID={testIds.LABEL}
          useVariant={textVariant}
          style={[styles.label, disabled && styles.labelDisabled, textStyle]}
        >
          {label}
        </Typography>
        {iconRightId && (
          <Icon
            testID={testIds.RIGHT_ICON}
            name={iconRightId}
            size={iconRightSize}
            color={tessal.tokenColorBlack}
            style={styles.rightIcon}
          />
        )}
      </Pressable>
      {warningText ? (
        <Typography
          useVariant={warningTextVariant}
          style={[styles.warning, iconLeftId && styles.warningAfterIcon, warningTextStyles]}
        >
          {warningText}
        </Typography>
      ) : null}
    </>
  );
}

CheckboxItem.testIds = testIds;

/**
 * The warning is indented further after a left icon, which at its default 24 is wider than the
 * 16-point mark. The presence of iconLeftId decides this, not iconLeftSize.
 */
const styles = createTessalStyles(({ spacing }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  rowActive: { backgroundColor: tessal.tokenColorLightBlue },
  label: { flex: 1, marginLeft: spacing(1), fontSize: 16, color: tessal.tokenColorDarkGrey },
  labelDisabled: { color: tessal.tokenColorBlueGrey },
  rightIcon: { marginLeft: spacing(2) },
  warning: { alignSelf: 'flex-start', marginTop: spacing(0.5), marginLeft: spacing(3) },
  warningAfterIcon: { marginLeft: spacing(4) },
}));
