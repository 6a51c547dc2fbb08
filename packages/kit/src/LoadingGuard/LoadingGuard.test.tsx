/*
 * Checks when the loading cover appears and goes, with fake timers so that the fade takes no real
 * time.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { LoadingGuard } from './LoadingGuard';

const cover = () => screen.queryByTestId(LoadingGuard.testIds.OVERLAY);
/**
 * Inside act, React applies the state updates that the timers set off.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the cover fades away over content that arrives, and is back at once when it goes', async () => {
  const content = <Text>Content</Text>;
  await render(<LoadingGuard />);
  expect(cover()).not.toBeNull();

  await screen.rerender(<LoadingGuard>{content}</LoadingGuard>);
  screen.getByText('Content');
  // 200 is short of the default 250, so the cover is still there.
  await wait(200);
  expect(cover()).not.toBeNull();

  // The content goes before the 250 are up, and the cover must outlast them.
  await screen.rerender(<LoadingGuard>{null}</LoadingGuard>);
  await wait(1000);
  expect(cover()).not.toBeNull();

  await screen.rerender(<LoadingGuard>{content}</LoadingGuard>);
  await wait(250);
  expect(cover()).toBeNull();
});

test('content that is there from the start is never covered', async () => {
  await render(
    <LoadingGuard>
      <Text>Content</Text>
    </LoadingGuard>,
  );
  expect(cover()).toBeNull();
});
