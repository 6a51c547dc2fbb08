/*
 * Drives the Welcome screen through its log-in button, with the identity page, the session events
 * and the toast mocked and the network state supplied through its context. The cases follow a
 * log-in to its possible ends: blocked, finished, failed and closed by the member.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { showToast } from '@/components';
import { NetworkInfoContext } from '@/services/connectivity';
import { SUSPENDED_USER_ERROR } from '@/session';
import { Welcome } from './Welcome';

const mockOpenSignIn = jest.fn();
const mockSignInUser = jest.fn();
const mockSetIsAuthenticating = jest.fn();
// The rest of the module stays real, so SUSPENDED_USER_ERROR is the same value that the screen
// compares with.
jest.mock('@/session', () => ({
  ...jest.requireActual('@/session'),
  useOpenIDConnect: () => ({ openSignIn: mockOpenSignIn, isAuthInitialised: true }),
  useUserEvents: () => ({
    signInUser: mockSignInUser,
    setIsAuthenticating: mockSetIsAuthenticating,
  }),
}));
jest.mock('@/components', () => ({ ...jest.requireActual('@/components'), showToast: jest.fn() }));

/**
 * A null isOnline stands for a connection that isn't known yet.
 */
const show = (isOnline: boolean | null) =>
  render(
    <NetworkInfoContext value={{ isOnline }}>
      <Welcome />
    </NetworkInfoContext>,
  );

// clearAllMocks forgets the calls but keeps implementations. The default answer is a finished
// identity page, which a single test overrides with a Once variant.
beforeEach(() => {
  jest.clearAllMocks();
  mockOpenSignIn.mockResolvedValue({ type: 'success', accessToken: 'token' });
});

test('a member can log in only once the device is known to be online', async () => {
  await show(null);
  await fireEvent.press(screen.getByText('Log in'));
  expect(mockOpenSignIn).not.toHaveBeenCalled();
});

test('a finished log-in leaves the loader up until the app replaces the screen', async () => {
  await show(true);
  await fireEvent.press(screen.getByText('Log in'));
  // Lowering this flag is the last step of a log-in, so waiting for it means that signInUser has
  // settled before the checks below.
  await waitFor(() => expect(mockSetIsAuthenticating).toHaveBeenLastCalledWith(false));
  expect(mockSignInUser).toHaveBeenCalledWith('token');
  expect(screen.getByTestId('loader')).toBeTruthy();
});

test.each([
  ['suspended', new Error(SUSPENDED_USER_ERROR), 'Cannot login, your membership is not active.'],
  ['any other failure', new Error('500'), 'Cannot login right now, try again later'],
])('%s: the form comes back with a message', async (_, error, text1) => {
  // The identity page still succeeds here. The failure comes from signInUser, when the loader has
  // already taken the form's place, so the form has to be brought back.
  mockSignInUser.mockRejectedValueOnce(error);
  await show(true);
  await fireEvent.press(screen.getByText('Log in'));
  await waitFor(() => expect(showToast).toHaveBeenCalledWith({ type: 'error', text1 }));
  expect(screen.getByText('Log in')).toBeTruthy();
  expect(mockSetIsAuthenticating).toHaveBeenLastCalledWith(false);
});

test('closing the identity page says nothing, and the button works as soon as it looks so', async () => {
  mockOpenSignIn.mockResolvedValueOnce({ type: 'dismiss' });
  await show(true);
  await fireEvent.press(screen.getByText('Log in'));
  // Being enabled again shows that the running log-in has ended, not just that the label is there.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Log in' })).toBeEnabled());
  expect(mockSetIsAuthenticating).toHaveBeenLastCalledWith(false);
  expect(showToast).not.toHaveBeenCalled();
  expect(mockSignInUser).not.toHaveBeenCalled();
  // A second press must get through to the identity page, which proves that the guard against
  // double presses has let go as well.
  await fireEvent.press(screen.getByText('Log in'));
  expect(mockOpenSignIn).toHaveBeenCalledTimes(2);
});
