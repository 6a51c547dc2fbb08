/*
 * Renders the modal in a caller whose button handlers close it, and reads a mocked `logEvent` to
 * see what is logged and when.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { logEvent } from '@/services/telemetry';
import { InformationModal } from './InformationModal';

// The constants stay real, so event names are built as in the app; `logEvent` alone is replaced.
jest.mock('@/services/telemetry', () => ({
  ...jest.requireActual('@/services/telemetry/vocabulary'),
  logEvent: jest.fn(),
}));

const log = jest.mocked(logEvent);
const options = { document: 'pli' };

function Caller() {
  const [isOpen, setIsOpen] = useState(true);
  // Clearing the log here proves the order: an event logged before the handler would be wiped, and
  // the last assertion would find an empty list.
  const close = () => {
    log.mockClear();
    setIsOpen(false);
  };
  return isOpen ? (
    <InformationModal
      eventName="perm"
      analyticsOptions={options}
      modalTitle="Camera permission denied"
      modalDescription="Allow it in the settings"
      primaryButtonLabel="Go to settings"
      onPressPrimaryButton={close}
      mutedButtonLabel="OK"
      onPressMutedButton={close}
    />
  ) : null;
}

test.each([
  ['Go to settings', 'perm_modal_goto_clicked'],
  ['OK', 'perm_modal_close_clicked'],
])('"%s" is logged after its handler, even if that closes the modal', async (label, event) => {
  log.mockClear();
  await render(<Caller />);
  expect(log.mock.calls).toEqual([['perm_modal_viewed', options]]);

  await fireEvent.press(screen.getByText(label));
  expect(screen.queryByText('Camera permission denied')).toBeNull();
  expect(log.mock.calls).toEqual([[event, options]]);
});
