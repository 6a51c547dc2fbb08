/*
 * Renders a labelled radio as one pressable, with `isChecked` driving both the drawn mark and the
 * state read by screen readers. Focus is steered from outside: a parent passes the focus and
 * tabbing flags, and `useKeyboard` applies them to the element through a ref. Focus, blur and key
 * events travel back through the callbacks, so a group can keep track of which option is current.
 */
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useRef } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Radio } from '../Dropdown/Radio';
import { Pressable } from '../Pressable';
import { Typography, type TypographyStyleName } from '../Typography/Typography';
import { useKeyboard } from './useKeyboard';

export type RadioButtonProps = {
  isChecked: boolean;
  label: string;
  /**
   * Called without the press event, as are `onFocus` and `onBlur` without theirs.
   */
  onPress?: () => void;
  labelTypographyVariant?: TypographyStyleName;
  labelStyles?: StyleProp<TextStyle>;
  pressableStyle?: StyleProp<ViewStyle>;
  innerStyle?: StyleProp<ViewStyle>;
  /** In browsers: take the keyboard focus. */
  isFocused?: boolean;
  /**
   * Just an explicit `false` takes the option out of the tab order and makes it not `accessible`;
   * undefined counts as allowed.
   */
  isTabbingAllowed?: boolean;
  /** Keyboard-focusable even without `isTabbingAllowed`. */
  focusable?: boolean;
  onFocus?: () => void;
  onBlur?: () => void;
  /** In browsers only. */
  onKeyDown?: (event: KeyboardEvent) => void;
  testID?: string;
};

/** One option of a single choice. It doesn't check itself. */
export function RadioButton({
  isChecked,
  label,
  onPress,
  labelTypographyVariant = 'bodyMedium',
  labelStyles,
  pressableStyle,
  innerStyle,
  isFocused,
  isTabbingAllowed,
  focusable,
  onFocus,
  onBlur,
  onKeyDown,
  testID = RadioButton.testIds.ROOT,
}: RadioButtonProps) {
  // Shared by the pressable and the hook: the pressable fills it on mount, before the hook's
  // effects read it.
  const ref = useRef<View>(null);
  // The key handler goes through the hook and not to the pressable as a prop, so it can act before
  // the pressable's own key handling.
  useKeyboard(ref, { isFocused, isTabbingAllowed, onKeyDown });

  return (
    <Pressable
      ref={ref}
      onPress={onPress && (() => onPress())}
      onFocus={onFocus && (() => onFocus())}
      onBlur={onBlur && (() => onBlur())}
      style={pressableStyle}
      accessible={isTabbingAllowed !== false}
      tabIndex={focusable || isTabbingAllowed !== false ? 0 : -1}
      role="radio"
      accessibilityLabel={label}
      aria-checked={isChecked}
      testID={testID}
    >
      <View style={[styles.box, innerStyle]}>
        <Radio isChecked={isChecked} testID={RadioButton.testIds.RADIO_INPUT} />
        <Typography
          use={labelTypographyVariant}
          style={[styles.label, labelStyles]}
          testID={RadioButton.testIds.RADIO_LABEL}
        >
          {label}
        </Typography>
      </View>
    </Pressable>
  );
}

RadioButton.testIds = createTestIds('kernwell-native-radio-item', {
  RADIO_INPUT: 'input',
  RADIO_LABEL: 'label',
});

/**
 * The label may shrink, so a long one wraps beside the mark instead of pushing out of the box.
 */
const styles = createTessalStyles(({ palette, spacing }) => ({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    padding: spacing(2),
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.tessal.tokenColorLighterGrey,
  },
  label: { flexShrink: 1 },
}));
