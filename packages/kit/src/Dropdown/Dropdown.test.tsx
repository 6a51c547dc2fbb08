/*
 * Tests the dropdown from trigger to closed sheet, with standard rows and with rows drawn by the
 * caller, and then the search header together with its state hook. Picker plays the part of the
 * caller and holds the presented state.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { Dropdown, type DropdownProps } from './Dropdown';
import { DropdownMenu } from './DropdownMenu';
import { DropdownSearch } from './DropdownSearch';
import { Radio } from './Radio';
import { useDropdownSearchState } from './useDropdownSearchState';

type Trade = { id: number; name: string };
const trades: Trade[] = [
  { id: 1, name: 'Plumber' },
  { id: 2, name: 'Roofer' },
];

/**
 * The props are spread last, so a test can replace any default, even with undefined.
 */
function Picker(props: Partial<DropdownProps<Trade>>) {
  const [isPresented, setIsPresented] = useState(false);
  return (
    <Dropdown
      options={trades}
      keyGetter={trade => String(trade.id)}
      displayGetter={trade => trade.name}
      onChange={() => {}}
      presented={isPresented}
      onChangePresented={setIsPresented}
      renderTrigger={() => <Text onPress={() => setIsPresented(true)}>Choose</Text>}
      {...props}
    />
  );
}

test('the choice is reported and closes the sheet', async () => {
  const onChange = jest.fn();
  // Another object with the same key: keys are compared.
  await render(<Picker onChange={onChange} value={{ id: 2, name: 'Roofer' }} />);
  // Rows don't exist until the sheet is opened.
  expect(screen.queryByText('Plumber')).toBeNull();

  await fireEvent.press(screen.getByText('Choose'));
  expect(screen.getByTestId(`${DropdownMenu.testIds.ITEM}-2`)).toBeChecked();
  // Only the selected row draws the inner part of its radio.
  expect(screen.getAllByTestId(Radio.testIds.INNER)).toHaveLength(1);

  await fireEvent.press(screen.getByText('Plumber'));
  expect(onChange).toHaveBeenCalledWith(trades[0]);
  expect(screen.queryByText('Plumber')).toBeNull();
});

// displayGetter is cleared because it would win over renderItem. The row calls only dismissModal,
// so the sheet closes and no choice is reported.
test('rows of the caller close the sheet themselves', async () => {
  const onChange = jest.fn();
  await render(
    <Picker
      displayGetter={undefined}
      onChange={onChange}
      renderItem={({ item, dismissModal }) => <Text onPress={dismissModal}>{item.name}!</Text>}
    />,
  );
  await fireEvent.press(screen.getByText('Choose'));
  await fireEvent.press(screen.getByText('Roofer!'));
  expect(onChange).not.toHaveBeenCalled();
  expect(screen.queryByText('Roofer!')).toBeNull();
});

test('the search text is there again when the header is drawn anew', async () => {
  const { result } = await renderHook(useDropdownSearchState);
  // A function, so each call reads the hook's current result.
  const header = () => {
    const [, setText, latestText] = result.current;
    return <DropdownSearch onChange={setText} inputSearchRef={latestText} />;
  };
  const first = await render(header());
  await fireEvent.changeText(first.getByPlaceholderText('Search...'), 'roof');
  expect(result.current[0]).toBe('roof');
  // Changes the text without going through the input: 'roof' becomes 'roofer'. The next header
  // must therefore start from the ref, not from what was last typed.
  await act(() => result.current[1](text => `${text}er`));
  await first.unmount();

  const second = await render(header());
  expect(second.getByPlaceholderText('Search...')).toHaveDisplayValue('roofer');
});
