import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Reviews } from './Reviews';
import { useReviews } from './useReviews';

jest.mock('./useReviews');
jest.mock('./Overview/OverviewLayout', () => {
  const { TextArea } = require('@bwk/kit');
  return { OverviewLayout: () => <TextArea label="Your reply" /> };
});
jest.mock('./Request/RequestReview', () => {
  const { TextArea } = require('@bwk/kit');
  return { RequestReview: () => <TextArea label="Full name" /> };
});

const page = (rows: object[]) => {
  jest.mocked(useReviews).mockReturnValue({ rows } as never);
  return (
    <NavigationContainer>
      <Reviews />
    </NavigationContainer>
  );
};

const [none, one] = [[], [{ id: 'only' }]];
test.each([
  ['the first review leaves a request', none, one, 'Full name', 'Your reply'],
  ['the end of the last review leaves its reply', one, none, 'Your reply', 'Full name'],
])('%s alone while it is being written', async (_, before, after, field, nextField) => {
  jest.useFakeTimers();
  await render(page(before));
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText(field), text);
  const wait = () => act(() => jest.advanceTimersByTime(2000));

  await type('Ann');
  await screen.rerender(page(after));
  await wait();
  expect(screen.getByDisplayValue('Ann')).toBeOnTheScreen();

  await type('');
  await wait();
  expect(screen.getByLabelText(nextField)).toBeOnTheScreen();
});
