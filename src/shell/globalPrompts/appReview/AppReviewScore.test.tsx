/*
 * Runs the review question with the real hook and device store, while alerts and link opening are
 * mocked. Each test mounts the component with a session count, logs an event to trigger the
 * question, and then presses buttons by calling the handlers that were passed to `showAlert`.
 * Stored data is removed before each test, because one recent record would silence the next
 * question.
 */
import { act, render } from '@testing-library/react-native';
import { subDays } from 'date-fns/subDays';
import { showAlert } from '@/services/alert';
import { openLink } from '@/services/device';
import { deviceStore } from '@/services/deviceStore';
import { logEvent } from '@/services/telemetry';
import { readTarsDataFromStorage, TARS_DATA_KEY, writeTarsDatumToStorage } from '@/session';
import { AppContext } from '../../appSession/AppContext';
import { AppReviewScore } from './AppReviewScore';

jest.mock('@/services/alert');
jest.mock('@/services/device', () => ({
  appVersion: '2.7.0',
  systemVersion: 34,
  deviceModel: 'Phone 8',
  canOpenLink: async () => true,
  openLink: jest.fn(),
}));

/**
 * Five sessions are enough to be asked and four are not, as the tests below show.
 */
const open = (sessionCount = 5) =>
  render(
    <AppContext value={{ sessionCount }}>
      <AppReviewScore />
    </AppContext>,
  );
const log = (name: string) => act(() => logEvent(name));
const answer = (text: string) =>
  act(async () => {
    // The third argument of the latest alert holds its buttons. After "Needs work" that is the
    // follow-up alert, which is how "Send" can be found.
    const buttons = jest.mocked(showAlert).mock.lastCall![2];
    buttons.find(button => button.text === text)!.onPress!();
  });

beforeEach(async () => {
  jest.clearAllMocks();
  await deviceStore.remove(TARS_DATA_KEY);
});

// The earlier question was about another event unless a fourth value names the same one. Another
// event blocks for 30 days, the same event for 90, so 31 days suffice in one case and 89 don't in
// the other.
test.each<[string, number, boolean, string?]>([
  ['asked 29 days ago', 29, false],
  ['asked 31 days ago', 31, true],
  ['asked 89 days ago about the same', 89, false, 'youtube_open'],
  ['asked 91 days ago about the same', 91, true, 'youtube_open'],
])('%s', async (_case, days, isAsked, eventName = 'youtube_close') => {
  await writeTarsDatumToStorage({ eventName, dateShown: subDays(new Date(), days) });
  await open();
  await log('youtube_open');
  expect(showAlert).toHaveBeenCalledTimes(isAsked ? 1 : 0);
});

test('only members who know the app are asked, and only after some events', async () => {
  await open(4);
  await log('youtube_open');
  await open();
  await log('app_open');
  expect(showAlert).not.toHaveBeenCalled();
});

test('an open question is not asked again, and its own event is recorded', async () => {
  // Stored data that can't be parsed must count as no earlier question.
  await deviceStore.write(TARS_DATA_KEY, 'unreadable');
  await open();
  await log('youtube_open');
  await log('youtube_close');
  expect(showAlert).toHaveBeenCalledTimes(1);

  await answer('Ask me later');
  expect(await readTarsDataFromStorage()).toEqual([
    { eventName: 'youtube_open', dateShown: expect.any(Date) },
  ]);
  // The record just written lies within 30 days, so even a different event raises no new question.
  await log('youtube_close');
  expect(showAlert).toHaveBeenCalledTimes(1);
});

test('a member who is not content is led to a mail with the details that support needs', async () => {
  await open();
  await log('youtube_open');
  await answer('Needs work');
  await answer('Send');
  // No user context is provided, so the company's brackets stay empty.
  expect(decodeURIComponent(jest.mocked(openLink).mock.lastCall![0])).toBe(
    'mailto:app-feedback@brindlewick.example?subject=Brindlewick Feedback&body=' +
      '\n\n\n  Please do not change the technical data below.\n' +
      '  [34],[2.7.0],[],[Phone 8],[android][youtube_open]\n',
  );
  expect(await readTarsDataFromStorage()).toHaveLength(1);
});
