import { describedBy, FieldInput, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { type Ref, useId } from 'react';
import { type TextInput, type TextInputProps, useWindowDimensions, View } from 'react-native';
import { IS_ANDROID, TRY_AGAIN } from '@/config';
import { readAmount, writeAmount } from './amounts';

const { tokenColorDarkGrey, tokenColorLightGrey, tokenColorPrimaryRed } = palette.tessal;
const CHARACTER_WIDTH = 10;
const EMPTY_WIDTH = 40;
const MAX_FONT_SCALE = 1.4;
const DECIMAL_KEYBOARD = IS_ANDROID ? 'decimal-pad' : 'numbers-and-punctuation';

const widthOf = (text: string) => (text.length - (text.includes('.') ? 0.5 : 0)) * CHARACTER_WIDTH;

export interface CurrencyInputProps extends Pick<TextInputProps, 'editable' | 'selectTextOnFocus'> {
  /** As typed: `readAmount` tells what it means. */
  value: string;
  /** Gets every change, and on leaving the field the same amount as `writeAmount` writes it. */
  onChange?: (text: string) => void;
  textColor?: string;
  variant?: 'BOLD';
  /** The number of decimals. */
  fixedValue?: number;
  displayCurrency?: boolean;
  /** What the amount is, for screen readers. */
  accessibilityLabel?: string;
  ref?: Ref<TextInput>;
}

/** An amount in pounds, as wide as its text so that the "£" stays beside it. */
export function CurrencyInput({
  value,
  onChange,
  textColor = tokenColorDarkGrey,
  variant,
  fixedValue = 2,
  editable = true,
  displayCurrency = true,
  selectTextOnFocus = true,
  accessibilityLabel = 'Amount',
  ...inputProps
}: CurrencyInputProps) {
  const { fontScale } = useWindowDimensions();
  const isBold = variant === 'BOLD';

  const amount = readAmount(value);
  const error = editable && Number.isNaN(amount) ? TRY_AGAIN : undefined;
  const errorId = useId();
  const color = error ? tokenColorPrimaryRed : textColor;
  const leastWidth = value === '' || fixedValue === 0 ? EMPTY_WIDTH : 0;
  const width = Math.max(leastWidth, widthOf(value));

  return (
    <View testID={CurrencyInput.testIds.ROOT}>
      <View style={styles.row}>
        {displayCurrency && (
          <Typography
            use={isBold ? 'bodyBold' : 'bodyRegular'}
            maxFontSizeMultiplier={MAX_FONT_SCALE}
            style={{ color: value === '' ? tokenColorLightGrey : color }}
          >
            £
          </Typography>
        )}
        <FieldInput
          {...inputProps}
          value={value}
          // The sign stands before the field already.
          onChangeText={text => onChange?.(text.replace('£', ''))}
          onBlur={() => {
            if (editable && !error) onChange?.(writeAmount(amount, fixedValue));
          }}
          editable={editable}
          tabIndex={editable ? 0 : -1}
          selectTextOnFocus={editable && selectTextOnFocus}
          keyboardType={fixedValue === 0 ? 'number-pad' : DECIMAL_KEYBOARD}
          placeholder={(0).toFixed(fixedValue)}
          placeholderTextColor={tokenColorLightGrey}
          maxFontSizeMultiplier={MAX_FONT_SCALE}
          accessibilityLabel={accessibilityLabel}
          aria-invalid={!!error}
          {...describedBy(errorId, error)}
          style={[
            styles.input,
            isBold && styles.bold,
            { color, width: width * Math.min(fontScale, MAX_FONT_SCALE) },
          ]}
          testID={CurrencyInput.testIds.INPUT}
        />
      </View>
      {error && (
        <Typography id={errorId} use="bodySmall" isBrandedSecondary aria-live="polite">
          {error}
        </Typography>
      )}
    </View>
  );
}

CurrencyInput.testIds = createTestIds('currency-input', { INPUT: 'input' });

const styles = createTessalStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  input: {
    padding: 0,
    fontFamily: 'openSans_regular',
    fontSize: 16,
    textAlign: 'right',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  bold: { fontFamily: 'openSans_bold' },
}));
