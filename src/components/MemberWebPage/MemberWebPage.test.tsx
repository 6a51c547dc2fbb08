/*
 * Checks that the page fetches its own token, recovers from a failed fetch and never opens with
 * the session's token.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { getAccessToken } from '@/services/identity';
import { type AppUser, UserContext } from '@/session';
import { WebScreen } from '../WebScreen/WebScreen';
import { MemberWebPage } from './MemberWebPage';

// Only getAccessToken is replaced; the rest of the identity service stays real.
jest.mock('@/services/identity', () => ({
  ...jest.requireActual('@/services/identity'),
  getAccessToken: jest.fn(),
}));
// Draws nothing, but records its props, from which the address is read.
jest.mock('../WebScreen/WebScreen', () => ({ WebScreen: jest.fn(() => null) }));

test('a page opens with a valid token, however old the session is, and asks again for a missing one', async () => {
  // The first call fails and brings up the error screen; later calls succeed.
  jest.mocked(getAccessToken).mockRejectedValueOnce(new Error('503')).mockResolvedValue('valid');
  const user = { idServerAuthToken: 'expired', companies: [7] } as Partial<AppUser> as AppUser;
  const session = { user, isAuthenticating: false, setIsAuthenticating() {} };
  await render(
    <UserContext value={session}>
      <MemberWebPage path="/offers" />
    </UserContext>,
  );
  await fireEvent.press(await screen.findByText('Refresh page'));
  await waitFor(() => expect(WebScreen).toHaveBeenCalled());
  // One entry means that WebScreen was not rendered before the valid token came.
  expect(jest.mocked(WebScreen).mock.calls.map(([{ uri }]) => uri)).toEqual([
    expect.stringMatching(/\/offers\?viewapp=true&tok=valid$/),
  ]);
});
