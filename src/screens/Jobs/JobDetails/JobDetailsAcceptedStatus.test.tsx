/*
 * Checks which contact and quote sections an accepted job shows, first as screens become
 * registered and then as time passes and the job changes. Each test renders the component inside a
 * hand-made navigation context and rerenders it with new values, so state and timers carry on
 * between steps.
 */
import { act, render, screen } from '@testing-library/react-native';
import { CHANNEL_SCREEN, LEAD_QUOTE_SCREEN } from '@/config';
import { type NavigationLinks, NavigationLinksContext } from '@/navigation';
import { type Lead, LeadStatus } from '@/schemas';
import { JobDetailsAcceptedStatus } from './JobDetailsAcceptedStatus';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // An empty object is enough, because neither test presses a button that navigates.
  useNavigation: () => ({}),
}));
// Both flags are on throughout, which leaves the registered screens as the one thing that differs
// in the first test.
jest.mock('@/state', () => ({ useFeatureFlag: () => true, useIsChatUser: () => true }));

const phone = '07700 900 123';
const job = { status: LeadStatus.Accepted, tags: ['chat'], consumerDetails: { phone } } as Lead;

const withScreens = (globalRoutesKeyedByName: object) => (
  <NavigationLinksContext value={{ globalRoutesKeyedByName } as NavigationLinks}>
    <JobDetailsAcceptedStatus job={job} />
  </NavigationLinksContext>
);

test('quotes and chat take over once their screens are there, not with their flags', async () => {
  await render(withScreens({}));
  expect(screen.getByText(phone)).toBeOnTheScreen();
  expect(screen.queryByText('Create quote')).toBeNull();

  await screen.rerender(withScreens({ [CHANNEL_SCREEN]: {}, [LEAD_QUOTE_SCREEN]: {} }));
  expect(screen.queryByText(phone)).toBeNull();
  expect(screen.getByText('Create quote')).toBeOnTheScreen();
});

test('once the member is told to come back for the contact details, only these change that', async () => {
  jest.useFakeTimers();
  const page = (update: Partial<Lead>) => (
    <NavigationLinksContext value={{ globalRoutesKeyedByName: {} } as NavigationLinks}>
      <JobDetailsAcceptedStatus
        job={{ ...job, consumerDetails: { phone: '', email: '' }, ...update }}
      />
    </NavigationLinksContext>
  );
  // A query rather than a getter, since the advice is also expected to be absent.
  const advice = () => screen.queryByText(/Please check back here shortly/);
  // Three waits make 18 seconds: the advice is still missing after 12 and present after 18,
  // although the job was updated in between.
  const wait = () => act(() => jest.advanceTimersByTime(6000));

  await render(page({}));
  await wait();
  await screen.rerender(page({ viewed: true }));
  await wait();
  expect(advice()).toBeNull();
  await wait();
  expect(advice()).toBeOnTheScreen();
  await screen.rerender(page({ notes: 'Called twice' }));
  expect(advice()).toBeOnTheScreen();
  await screen.rerender(page({ consumerDetails: { phone, email: '' } }));
  expect(advice()).toBeNull();
  expect(screen.getByText(phone)).toBeOnTheScreen();
});
