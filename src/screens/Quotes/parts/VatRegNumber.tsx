import { Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { useState } from 'react';
import { toVatDigits } from '../rules/validators';
import {
  INVALID_VAT_ERROR_LABEL,
  QUOTES_DETAILS_ACCESSABILITY_LABEL,
  VAT_REG_NUMBER_INPUT_PLACEHOLDER,
  VAT_REG_NUMBER_PREFIX,
  VAT_REG_NUMBER_SECTION_HEADER,
} from '../texts';
import { TextWithIcon } from './TextWithIcon';

interface VatRegNumberProps {
  /** The digits alone: "GB" is only shown. */
  vatRegNumber: string;
  hasValidVATRegNumber?: boolean;
  /** Without it the number is only shown. */
  onChange?: (digits: string) => void;
  onFocus?: () => void;
}

export function VatRegNumber({
  vatRegNumber,
  hasValidVATRegNumber = true,
  onChange,
  onFocus,
}: VatRegNumberProps) {
  const [isFocused, setIsFocused] = useState(false);
  const isFilled = isFocused || vatRegNumber !== '';

  return (
    // No `maxLength`: it would cut a pasted "GB123456789" before its letters are dropped.
    <TextWithIcon
      sectionHeader={VAT_REG_NUMBER_SECTION_HEADER}
      accessibilityLabel={QUOTES_DETAILS_ACCESSABILITY_LABEL.VAT_NUMBER}
      iconName="receipt-v2"
      showIcon={!isFilled}
      prefix={isFilled && <Typography style={styles.prefix}>{VAT_REG_NUMBER_PREFIX}</Typography>}
      placeholderText={isFilled ? undefined : VAT_REG_NUMBER_INPUT_PLACEHOLDER}
      value={vatRegNumber}
      keyboardType="number-pad"
      editable={Boolean(onChange)}
      onChange={text => onChange?.(toVatDigits(text))}
      onFocus={() => {
        setIsFocused(true);
        onFocus?.();
      }}
      onBlur={() => setIsFocused(false)}
      error={isFilled && !hasValidVATRegNumber ? INVALID_VAT_ERROR_LABEL : undefined}
      testID="vat-number"
    />
  );
}

const styles = createTessalStyles(({ palette, spacing }) => ({
  prefix: { marginRight: -spacing(1), color: palette.tessal.tokenColorBlueGrey },
}));
