/*
 * Shows a strength as three bars with an optional prompt beside them. The one number
 * `textStrength` drives everything: it picks the colour, decides how many bars take it, and is the
 * index of the prompt. The prompt is both drawn and given to screen readers as the value of the
 * whole box, which is a single accessible element.
 */
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Icon } from '../Icon/Icon';
import { Typography, type TypographyStyleName } from '../Typography/Typography';

type TextStrengthBoxProps = {
  /** From 0, empty, over 1, weakest, to 3, strong; 4 is beyond the maximum. */
  textStrength: number;
  emptyPrompt?: string;
  weakestPrompt?: string;
  weakPrompt?: string;
  strongPrompt?: string;
  maximumPrompt?: string;
  iconSize?: number;
  typographyVariant?: TypographyStyleName;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
};

/**
 * Drawn from left to right; a bar's position here is what is compared with the strength.
 */
const bars = ['bar-small', 'bar-medium', 'bar-large'] as const;

/**
 * Strengths without an entry, such as 1 and 4, fall back to red.
 */
const colors: Record<number, string> = {
  0: palette.tessal.tokenColorLightGrey,
  2: palette.tessal.tokenColorSystemOrange,
  3: palette.tessal.tokenColorSystemGreen,
};

export function TextStrengthBox({
  textStrength,
  emptyPrompt,
  weakestPrompt,
  weakPrompt,
  strongPrompt,
  maximumPrompt,
  iconSize = 40,
  typographyVariant = 'bodySmall',
  textStyle,
  style,
  testID,
  accessibilityLabel = 'Text strength indicator',
}: TextStrengthBoxProps) {
  // A bar takes this colour if its index is below the strength, else light grey. With 2, the
  // indexes 0 and 1 turn orange and 2 stays grey; with 4, all three turn red.
  const color = colors[textStrength] ?? palette.tessal.tokenColorPrimaryRed;
  // The order of this list must match the strengths 0 to 4. A number outside it gives undefined,
  // and then no prompt is drawn.
  const prompt = [emptyPrompt, weakestPrompt, weakPrompt, strongPrompt, maximumPrompt][
    textStrength
  ];

  return (
    <View
      style={[styles.box, style]}
      accessible
      role="group"
      accessibilityLabel={accessibilityLabel}
      // The label stands in for the box's text, so the prompt is read as its value.
      accessibilityValue={{ text: prompt }}
      accessibilityHint="Indicates the strength of the text input and offers suggestions"
      testID={testID || TextStrengthBox.testIds.ROOT}
    >
      <View style={styles.chart} testID={TextStrengthBox.testIds.BAR_CHART}>
        {bars.map((bar, index) => (
          <Icon
            key={bar}
            name={bar}
            size={iconSize}
            color={index < textStrength ? color : palette.tessal.tokenColorLightGrey}
          />
        ))}
      </View>
      {prompt ? (
        <Typography
          useVariant={typographyVariant}
          style={[styles.prompt, textStyle]}
          testID={TextStrengthBox.testIds.PROMPT}
        >
          {prompt}
        </Typography>
      ) : null}
    </View>
  );
}

TextStrengthBox.testIds = createTestIds('kernwell-native-text-strength', {
  BAR_CHART: 'bar-chart',
  PROMPT: 'prompt',
});

const styles = createTessalStyles(({ spacing }) => ({
  box: { flexDirection: 'row' },
  chart: { width: 16, flexDirection: 'row', justifyContent: 'space-between', marginTop: -20 },
  prompt: { flex: 1, marginLeft: spacing(1.5) },
}));
