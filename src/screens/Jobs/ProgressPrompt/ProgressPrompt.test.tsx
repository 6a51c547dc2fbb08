import { fireEvent, render, screen } from '@testing-library/react-native';
import { subHours } from 'date-fns/subHours';
import { type Lead, LeadStatus } from '@/schemas';
import { logEvent } from '@/services/telemetry';
import { ProgressPrompt } from './ProgressPrompt';

let mockIsFocused = true;
jest.mock('@/state', () => ({ useFeatureFlag: () => true }));
jest.mock('../hooks/useProgressPromptUpdates', () => ({
  useProgressModalViewedUpdate: () => async () => {},
  useProgressStatusUpdate: () => async () => {},
}));
jest.mock('@/services/telemetry', () => ({
  ...jest.requireActual('@/services/telemetry'),
  logEvent: jest.fn(),
}));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({}),
  useIsFocused: () => mockIsFocused,
}));

const acceptedJob = (jobId: string, hoursAgo: number) =>
  ({ jobId, status: LeadStatus.Accepted, dateResponded: subHours(new Date(), hoursAgo) }) as Lead;
const job = acceptedJob('A', 2);

const list = (jobs: Lead[], isLoading = false) => <ProgressPrompt {...{ jobs, isLoading }} />;
const prompt = () => screen.queryByText('Update lead progress');

async function leaveAndReturn(...args: Parameters<typeof list>) {
  for (const isFocused of [false, true]) {
    mockIsFocused = isFocused;
    await screen.rerender(list(...args));
  }
}

beforeEach(() => jest.mocked(logEvent).mockClear());

test('while a page loads no prompt opens, and an open one stays', async () => {
  await render(list([job], true));
  expect(prompt()).toBeNull();

  for (const isLoading of [false, true, false]) {
    await screen.rerender(list([job], isLoading));
    expect(prompt()).toBeTruthy();
  }
  expect(logEvent).toHaveBeenCalledTimes(1);
});

test('after "Cancel" no other job is asked about, before and after the list shows the mark', async () => {
  await render(list([job]));
  await fireEvent.press(screen.getByText('Cancel'));
  const marked = { ...job, progressModalViewedDate: new Date() };
  for (const jobs of [[job], [marked, acceptedJob('B', 1)]]) {
    await screen.rerender(list(jobs));
    expect(prompt()).toBeNull();
  }
});

test('a question stays with its job until it is answered, whatever the list brings', async () => {
  const named = (name: string, hoursAgo: number) => ({
    ...acceptedJob(name, hoursAgo),
    title: name,
  });
  const newer = named('B', 1);
  await render(list([named('A', 2)]));
  await fireEvent.press(screen.getByText('Quoted'));
  for (const jobs of [
    [newer, named('A', 2)],
    [{ ...newer, progressModalViewedDate: new Date() }],
  ]) {
    await screen.rerender(list(jobs));
    expect(screen.getByText('A')).toBeTruthy();
    expect(screen.getByRole('radio', { name: 'Quoted' })).toBeChecked();
  }

  await screen.rerender(list([newer]));
  await fireEvent.press(screen.getByText('Cancel'));
  expect(prompt()).toBeNull();
});

test('after a stored answer no job is asked about until the list has heard of the answer', async () => {
  const other = acceptedJob('B', 1);
  await render(list([job]));
  await fireEvent.press(screen.getByText('Quoted'));
  await fireEvent.press(screen.getByText('Confirm'));
  expect(prompt()).toBeNull();

  await screen.rerender(list([other, { ...job, notes: 'Call first' }]));
  expect(prompt()).toBeNull();
  await leaveAndReturn([other, job]);
  expect(prompt()).toBeNull();
  await leaveAndReturn([other, { ...job, progressModalViewedDate: new Date() }], true);
  expect(prompt()).toBeNull();

  await screen.rerender(list([other]));
  expect(prompt()).toBeTruthy();
});

test('after "No contact yet" the member is asked again on coming back', async () => {
  await render(list([job]));
  await fireEvent.press(screen.getByText('No contact yet'));
  await fireEvent.press(screen.getByText('Confirm'));
  expect(prompt()).toBeNull();

  await leaveAndReturn([job]);
  expect(prompt()).toBeTruthy();
});
