import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { NetworkInfoContext } from '@/services/connectivity';
import { WaitingScreen } from './WaitingScreen';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));

it('ends in a page that lets the member try again or log out', async () => {
  const onTryAgain = jest.fn();
  await render(
    <NetworkInfoContext value={{ isOnline: true }}>
      <WaitingScreen onTryAgain={onTryAgain} />
    </NetworkInfoContext>,
  );
  await wait(19);
  expect(screen.getByTestId('splash-screen')).toBeOnTheScreen();

  await wait(1);
  expect(screen.getByText('Log out')).toBeOnTheScreen();
  await fireEvent.press(screen.getByText('Try again'));
  expect(onTryAgain).toHaveBeenCalled();
});

it('says that the device is offline instead', async () => {
  await render(
    <NetworkInfoContext value={{ isOnline: false }}>
      <WaitingScreen onTryAgain={() => {}} />
    </NetworkInfoContext>,
  );
  // The first report of a device that is online says so too.
  expect(screen.getByTestId('splash-screen')).toBeOnTheScreen();
  await wait(30);
  expect(screen.getByText("You're offline")).toBeOnTheScreen();
});
