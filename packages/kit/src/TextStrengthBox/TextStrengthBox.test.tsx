/*
 * Renders the box once for each strength from 0 to 4 and compares the colours of its three bars
 * and the prompt beside them with the expected row.
 */
import { palette } from '@bwk/style';
import { render, screen, within } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { TextStrengthBox } from './TextStrengthBox';

const {
  tokenColorLightGrey: grey,
  tokenColorPrimaryRed: red,
  tokenColorSystemOrange: orange,
  tokenColorSystemGreen: green,
} = palette.tessal;

test.each([
  [0, [grey, grey, grey], undefined],
  [1, [red, grey, grey], 'weakest'],
  [2, [orange, orange, grey], 'weak'],
  [3, [green, green, green], 'strong'],
  [4, [red, red, red], 'maximum'],
])('strength %s', async (textStrength, colors, prompt) => {
  await render(
    <TextStrengthBox
      textStrength={textStrength}
      emptyPrompt=""
      weakestPrompt="weakest"
      weakPrompt="weak"
      strongPrompt="strong"
      maximumPrompt="maximum"
    />,
  );
  // The search stays within the chart so that the prompt's text is not taken for a bar. Each icon
  // is found as a text, hidden ones included, and its flattened style gives the colour. A prompt
  // that is not drawn counts as undefined.
  const chart = within(screen.getByTestId(TextStrengthBox.testIds.BAR_CHART));
  const bars = chart.getAllByText(/./, { includeHiddenElements: true });
  expect(bars.map(bar => StyleSheet.flatten(bar.props.style).color)).toEqual(colors);
  expect(screen.queryByTestId(TextStrengthBox.testIds.PROMPT)?.props.children).toBe(prompt);
});
