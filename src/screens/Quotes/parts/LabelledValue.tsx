/*
 * Draws a row with a label and a currency input, and passes a press anywhere on the row to the
 * input. The row takes its own few props and hands the rest to the input untouched.
 */
import { Typography } from '@bwk/kit';
import { createTessalStyles, palette } from '@bwk/style';
import { useRef } from 'react';
import { Pressable, type StyleProp, type TextInput, type ViewStyle } from 'react-native';
import { CurrencyInput, type CurrencyInputProps } from '@/components';

interface LabelledValueProps extends CurrencyInputProps {
  label: string;
  style?: StyleProp<ViewStyle>;
  noBorderTop?: boolean;
  noBorderBottom?: boolean;
}

/** A label at the left, an amount at the right. The amount is small, so the whole row leads to it. */
export function LabelledValue({
  label,
  style,
  noBorderTop = false,
  noBorderBottom = false,
  ...amount
}: LabelledValueProps) {
  // Lets the row focus the input when the press lands beside it.
  const input = useRef<TextInput>(null);
  // These defaults serve the row alone. The input gets the props as the caller gave them.
  const { textColor = palette.tessal.tokenColorBlueGrey, variant, editable = true } = amount;

  // The row is no stop of its own for screen readers or the Tab key. The input is, and it carries
  // the label.
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={editable ? () => input.current?.focus() : undefined}
      style={[styles.row, !noBorderTop && styles.top, !noBorderBottom && styles.bottom, style]}
      testID="labelled-value"
    >
      <Typography
        use={variant === 'BOLD' ? 'bodyBold' : 'bodyRegular'}
        style={[styles.label, { color: textColor }]}
      >
        {label}
      </Typography>
      <CurrencyInput {...amount} ref={input} accessibilityLabel={label} />
    </Pressable>
  );
}

/**
 * Borders have a colour here but a width only in top and bottom, so each can be left out.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(2),
    paddingHorizontal: spacing(3),
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
    cursor: 'auto',
  },
  top: { borderTopWidth: 1 },
  bottom: { borderBottomWidth: 1 },
  label: { flex: 1 },
}));
