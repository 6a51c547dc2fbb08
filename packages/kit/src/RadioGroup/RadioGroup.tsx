/*
 * Offers a single choice from a list, with the chosen value held by the caller and the focused
 * index held here. Presses and keys both end in `pick`, which moves the focus and reports the
 * value; the checked mark follows when the caller passes that value back.
 */
import { spacing } from '@bwk/style';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RadioButton } from '../RadioButton';
import { hasRovingFocus } from './hasRovingFocus';

/**
 * `value` must be unique: it decides which option is checked and serves as its test id.
 */
type RadioOption = { label: string; value: string };

type RadioGroupProps = {
  options: RadioOption[];
  value?: string;
  onChange: (value: string) => void;
  accessibilityLabel?: string;
};

const NOT_FOCUSED = -1;
const steps: Record<string, number> = { ArrowUp: -1, ArrowLeft: -1, ArrowDown: 1, ArrowRight: 1 };

export function RadioGroup({ options, value, onChange, accessibilityLabel }: RadioGroupProps) {
  const [focusedIndex, setFocusedIndex] = useState(NOT_FOCUSED);
  const selected = options.find(option => option.value === value);

  // Needs an index within `options`. Setting the focus too lets an arrow key carry the browser's
  // focus to the newly picked option.
  const pick = (index: number) => {
    setFocusedIndex(index);
    onChange(options[index]!.value);
  };

  const onKeyDown = (event: KeyboardEvent, index: number) => {
    const step = steps[event.key];
    if (event.key === 'Enter' || event.key === ' ') pick(index);
    else if (step) pick((index + step + options.length) % options.length);
    else return;
    event.preventDefault();
    // Without this the pressable would take the same key as a press and pick a second time.
    event.stopPropagation();
  };

  // Without a value nothing is selected, so the first option serves as the way into the group by
  // Tab.
  const isTabbable = (option: RadioOption, index: number) =>
    option.value === selected?.value || index === focusedIndex || (!value && index === 0);

  return (
    <View accessible role="radiogroup" accessibilityLabel={accessibilityLabel}>
      {options.map((option, index) => (
        <RadioButton
          key={index}
          label={option.label}
          isChecked={option.value === selected?.value}
          onPress={() => pick(index)}
          isFocused={index === focusedIndex}
          isTabbingAllowed={hasRovingFocus ? isTabbable(option, index) : undefined}
          onFocus={() => setFocusedIndex(index)}
          onBlur={() => setFocusedIndex(NOT_FOCUSED)}
          onKeyDown={event => onKeyDown(event, index)}
          pressableStyle={styles.option}
          testID={option.value}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ option: { marginBottom: spacing(1) } });
