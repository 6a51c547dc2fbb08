/*
 * Drives the guide with made-up scroll events, since no real layout happens here, and checks the
 * dots, the buttons and the page numbers reported.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { PaginationDots } from '../PaginationDots/PaginationDots';
import { Guide } from './Guide';

jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context'),
  useSafeAreaInsets: () => ({ top: 24, right: 0, bottom: 0, left: 0 }),
}));

/**
 * The width of 400 is what the guide divides the offset by.
 */
const scrollTo = (x: number) =>
  fireEvent.scroll(screen.getByTestId(Guide.testIds.ROOT), {
    nativeEvent: { contentOffset: { x, y: 0 }, layoutMeasurement: { width: 400, height: 800 } },
  });

test('follows the scroll from page to page and reports where the member is', async () => {
  const [onView, onSkip, onFinish] = [jest.fn(async () => {}), jest.fn(), jest.fn()];
  const data = [{ text: 'One' }, { text: 'Two' }, { text: 'Three', buttonLabel: 'Start' }];
  await render(<Guide data={data} onView={onView} onSkip={onSkip} onFinish={onFinish} />);
  expect(screen.queryAllByTestId(PaginationDots.testIds.DOT)).toHaveLength(0);

  // 190 / 400 rounds to page 0 and changes nothing; 210 / 400 rounds to page 1, where the dots
  // appear.
  await scrollTo(190);
  await scrollTo(210);
  expect(screen.queryAllByTestId(PaginationDots.testIds.DOT)).toHaveLength(2);
  await fireEvent.press(screen.getByText('Next'));
  expect(onFinish).not.toHaveBeenCalled();

  // 1000 / 400 rounds to 3, past the end, and is held at page 2.
  await scrollTo(1000);
  await fireEvent.press(screen.getByText('Skip'));
  await fireEvent.press(screen.getByText('Start'));
  expect(onView.mock.calls).toEqual([[0], [1], [2]]);
  expect(onSkip.mock.calls).toEqual([[2]]);
  expect(onFinish).toHaveBeenCalledTimes(1);
});
