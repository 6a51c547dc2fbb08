/*
 * Checks that pressing the push switch opens the system's settings without turning the switch
 * itself, and that the screen follows the permission when the app becomes active again.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { openAppNotificationSettings } from '@/services/device';
import { PushNotificationPreferences } from './PushNotificationPreferences';

/**
 * Jest lifts the mock calls above this line and lets their factories use outer variables only if
 * the name starts with "mock". The permission check reads it anew on each call.
 */
let mockIsPermitted = false;
jest.mock('@/services/device');
jest.mock('@/services/push', () => ({
  ...jest.requireActual('@/services/push'),
  checkPushNotificationsPermission: async () => mockIsPermitted,
}));
jest.mock('@/services/firestore', () => ({
  ...jest.requireActual('@/services/firestore/documents'),
  useFirestoreDocument: () => [undefined, false, undefined],
}));
jest.mock('@/session', () => ({ useUserContext: () => ({ user: { uid: 'sam' } }) }));

/**
 * Plays the system's part by calling the handler registered last with AppState.
 */
const moveTo = (state: AppStateStatus) =>
  act(async () => jest.mocked(AppState.addEventListener).mock.lastCall![1](state));

test('the switch only opens the settings, and shows what was chosen there on return', async () => {
  jest.mocked(openAppNotificationSettings).mockResolvedValue();
  await render(<PushNotificationPreferences />);
  await fireEvent.press(screen.getByRole('switch'));
  expect(openAppNotificationSettings).toHaveBeenCalledTimes(1);
  expect(screen.getByRole('switch')).not.toBeChecked();

  // The loop assigns the mocked permission itself, first granted and then withdrawn.
  for (mockIsPermitted of [true, false]) {
    await moveTo('background');
    await moveTo('active');
    expect(screen.getByRole('switch', { checked: mockIsPermitted })).toBeTruthy();
    expect(!!screen.queryByText('Notifications sound')).toBe(mockIsPermitted);
  }
});
