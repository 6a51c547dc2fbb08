/*
 * Checks that the group is controlled: a press is reported, but the marks move once the new value
 * is passed in.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { RadioGroup } from './RadioGroup';

test('reports what is picked and shows what it is given', async () => {
  const onChange = jest.fn();
  // Values are the labels in lower case, and the group uses them as test ids: 'Evening' is found
  // as 'evening'.
  const options = ['Morning', 'Evening'].map(label => ({ label, value: label.toLowerCase() }));
  const group = (value?: string) => (
    <RadioGroup options={options} value={value} onChange={onChange} />
  );
  await render(group('morning'));

  await fireEvent.press(screen.getByRole('radio', { name: 'Evening' }));
  expect(onChange).toHaveBeenCalledWith('evening');
  // The value passed in is still 'morning', so the press must not have moved the mark.
  screen.getByRole('radio', { name: 'Morning', checked: true });
  screen.getByRole('radio', { name: 'Evening', checked: false });

  await screen.rerender(group('evening'));
  expect(screen.getByTestId('evening')).toBeChecked();
  expect(screen.getByTestId('morning')).not.toBeChecked();
});
