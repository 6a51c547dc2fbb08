/*
 * Checks both notices against the real hook and device store, with navigation and the remote
 * config value mocked. The tests cover a failed write, a missing target screen, a remount after
 * closing, and a flag that goes off while a notice is open.
 */
import { useNavigation } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { type NavigationLinks, NavigationLinksContext } from '@/navigation';
import { deviceStore } from '@/services/deviceStore';
import { source } from '@/services/remoteConfig/source';
import { NewFeatureDashboardNoticeModal } from './NewFeatureDashboardNoticeModal';
import { NewFeatureQuotesNoticeModal } from './NewFeatureQuotesNoticeModal';

// Only `useNavigation` is replaced; the rest of the library stays real.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: jest.fn(),
}));

const navigate = jest.fn();

/**
 * The quotes notice needs to find its screen among the routes, so one empty entry will do.
 */
const withQuotes = { globalRoutesKeyedByName: { Quotes: {} } as object } as NavigationLinks;
const show = (notice: ReactElement) =>
  render(notice, {
    wrapper: ({ children }) => (
      <NavigationLinksContext value={withQuotes}>{children}</NavigationLinksContext>
    ),
  });

beforeEach(async () => {
  // The dashboard notice is never closed here, so its key needs no reset.
  await deviceStore.remove('quotesAndInvoicesFeatureNoticedViewed');
  jest.mocked(useNavigation).mockReturnValue({ navigate });
  jest.mocked(source.getValue).mockReturnValue('true');
});

test('a notice closes and leads on even if the device cannot remember it', async () => {
  jest.spyOn(deviceStore, 'write').mockRejectedValueOnce(new Error('The store is full'));
  await show(<NewFeatureQuotesNoticeModal />);
  await fireEvent.press(screen.getByText('Find out how'));
  expect(navigate).toHaveBeenCalledWith('Quotes');
  expect(screen.queryByText('Find out how')).toBeNull();
});

// Rendered without the wrapper, so no quotes route is known although the flag is on.
test('a notice waits for the screen that it leads to', async () => {
  await render(<NewFeatureQuotesNoticeModal />);
  expect(screen.queryByText('Find out how')).toBeNull();
});

test('a closed notice never comes back', async () => {
  await show(<NewFeatureQuotesNoticeModal />);
  await fireEvent.press(screen.getByText('Close'));
  // Unmounting discards the hook's `isClosed` state, so only the stored value can keep the second
  // notice away.
  await screen.unmount();
  await show(<NewFeatureQuotesNoticeModal />);
  expect(screen.queryByText('Close')).toBeNull();
});

test.each([
  ['the insights notice goes at once', NewFeatureDashboardNoticeModal, 'Explore Insights', false],
  ['the quotes notice stays', NewFeatureQuotesNoticeModal, 'Find out how', true],
])('switched off, %s', async (_case, Notice, button, stays) => {
  await show(<Notice />);
  // Throws if the notice isn't open yet, so the check after the switch can't pass by accident.
  screen.getByText(button);
  jest.mocked(source.getValue).mockReturnValue('false');
  await screen.rerender(<Notice />);
  expect(!!screen.queryByText(button)).toBe(stays);
});
