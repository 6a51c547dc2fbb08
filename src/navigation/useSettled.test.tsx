import { TextArea } from '@bwk/kit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { holdUnsavedWork } from '@/components';
import { useSettled } from './useSettled';

const App = ({ flag, isSent }: { flag: string; isSent?: boolean }) => (
  <>
    <Text>{`Quotes: ${useSettled(flag)}`}</Text>
    {!isSent && <TextArea label="Name" />}
    <TextArea label="Search" />
  </>
);
const shown = () => screen.getByText(/^Quotes/).children.join('');
const type = (text: string, label = 'Name') =>
  fireEvent.changeText(screen.getByLabelText(label), text);
const wait = () => act(() => jest.advanceTimersByTime(2000));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a changed flag holds at once, unless it would take away what was typed or is unsaved', async () => {
  await render(<App flag="off" />);
  await screen.rerender(<App flag="on" />);
  expect(shown()).toBe('Quotes: on');

  await type('Ann');
  await type('gas', 'Search');
  await type('', 'Search');
  await screen.rerender(<App flag="off" />);
  await wait();
  expect(shown()).toBe('Quotes: on');
  await type('');
  await wait();
  expect(shown()).toBe('Quotes: off');

  const letGo = holdUnsavedWork({});
  await screen.rerender(<App flag="on" />);
  await wait();
  expect(shown()).toBe('Quotes: off');
  letGo();
  await wait();
  expect(shown()).toBe('Quotes: on');

  await type('Ann');
  await screen.rerender(<App flag="off" isSent />);
  await wait();
  expect(shown()).toBe('Quotes: off');
});
