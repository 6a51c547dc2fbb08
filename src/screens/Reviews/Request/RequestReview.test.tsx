import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { subMinutes } from 'date-fns/subMinutes';
import type { Lead, ReviewRequest } from '@/schemas';
import { useFeatureFlag } from '@/state';
import { RequestForm } from './RequestForm';
import { RequestReview } from './RequestReview';
import { RequestsListItem, RequestsListLeadItem } from './RequestRows';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock('@/state', () => ({ useFeatureFlag: jest.fn() }));
jest.mock('@/screens/Jobs', () => ({ useSendReviewRequest: () => ({}) }));
jest.mock('./useRequestReview', () => ({
  useRequestReview: () => ({ data: [] }),
  useReviewRequestsData: () => ({ rows: [] }),
}));
jest.mock('./ReviewsCopyYourLink', () => ({ ReviewsCopyYourLink: () => null }));
jest.mock('./reportOutcome', () => ({
  reportOutcome: (write: Promise<void>) => write.then(() => true),
}));

const type = (field: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(field), text);

// Not the real time: five minutes that are skipped at once must not step over midnight.
beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 2, 5, 12) }));
afterEach(() => jest.useRealTimers());

test('a changed setting moves the form only once nothing is written there', async () => {
  await render(<RequestReview />);
  await type('Full name', 'Ann');
  jest.mocked(useFeatureFlag).mockReturnValue(true);
  await screen.rerender(<RequestReview />);
  expect(screen.getByText('Remind your customers')).toBeOnTheScreen();

  await type('Full name', '');
  await act(() => jest.advanceTimersByTime(2000));
  expect(screen.getByText('Send a request')).toBeOnTheScreen();
});

test('the end of a request leaves what was written since alone', async () => {
  let endRequest = () => {};
  const sent = new Promise<void>(resolve => {
    endRequest = resolve;
  });
  const form = <RequestForm sendReviewRequest={() => sent} />;
  await render(form);
  await type('Full name', 'Ann');
  await type('Phone number', '07700900123');
  await fireEvent.press(screen.getByText('Send'));
  await screen.unmount();

  await render(form);
  await type('Full name', 'Bob');
  await act(async () => endRequest());
  expect(screen.getByDisplayValue('Bob')).toBeOnTheScreen();
});

test('a customer can be asked once the day after the lead or the request is over', async () => {
  const dateCreated = subMinutes(new Date(), 24 * 60 - 5);
  await render(
    <>
      <RequestsListItem item={{ id: 'a', dateCreated } as ReviewRequest} sendReminder={jest.fn()} />
      <RequestsListLeadItem
        item={{ jobId: 'b', dateCreated } as Lead}
        sendReviewRequest={jest.fn()}
      />
    </>,
  );
  const buttons = () =>
    ['Send reminder', 'Request'].map(name => screen.getByRole('button', { name }));
  for (const button of buttons()) expect(button).toBeDisabled();
  await act(() => jest.advanceTimersByTime(5 * 60_000));
  for (const button of buttons()) expect(button).toBeEnabled();
});
