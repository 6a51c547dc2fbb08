/*
 * Presses the primary button and checks that the caller is told to dismiss once and that React
 * Native's `openSettings` is called once.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { CameraPermissionsModal } from './CameraPermissionsModal';

jest.mock('@/services/telemetry', () => ({
  ...jest.requireActual('@/services/telemetry'),
  logEvent: jest.fn(),
}));

test('"Go to settings" closes the dialog and opens the system settings', async () => {
  // Resolves without doing anything, so no real settings open and no failure is reported.
  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  const onDismiss = jest.fn();
  await render(<CameraPermissionsModal presented onDismiss={onDismiss} eventName="proof" />);

  await fireEvent.press(screen.getByText('Go to settings'));

  expect(onDismiss).toHaveBeenCalledTimes(1);
  expect(openSettings).toHaveBeenCalledTimes(1);
});
