import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Reviews } from './Reviews';
import { useReviews } from './useReviews';

jest.mock('./useReviews');
jest.mock('./Overview/OverviewLayout', () => ({ OverviewLayout: () => null }));
jest.mock('./Request/RequestReview', () => {
  const { TextArea } = require('@bwk/kit');
  return { RequestReview: () => <TextArea label="Full name" /> };
});

const page = (reviewsData: object[]) => {
  jest.mocked(useReviews).mockReturnValue({ reviewsData } as never);
  return (
    <NavigationContainer>
      <Reviews />
    </NavigationContainer>
  );
};

test('the first review leaves a request that is being written alone', async () => {
  jest.useFakeTimers();
  await render(page([]));
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Full name'), text);
  const wait = () => act(() => jest.advanceTimersByTime(2000));

  await type('Ann');
  await screen.rerender(page([{ id: 'first' }]));
  await wait();
  expect(screen.getByDisplayValue('Ann')).toBeOnTheScreen();

  await type('');
  await wait();
  expect(screen.getByLabelText('Overview')).toBeOnTheScreen();
});
