/*
 * Renders the card and reads its rows, ring and error text back; the bare getBy queries are checks
 * too, as they throw when nothing matches.
 */
import { render, screen, within } from '@testing-library/react-native';
import { StatisticCard } from './StatisticCard';

const { testIds } = StatisticCard;

test('further figures stand in rows of two', async () => {
  const statistics = ['Calls', 'Messages', 'Saved'].map(label => ({ label, value: 1 }));
  await render(<StatisticCard heading="Views" value={0} additionalStatistics={statistics} />);

  within(screen.getByTestId(`${testIds.ADDITIONAL_STAT}-0`)).getByText('Messages');
  within(screen.getByTestId(`${testIds.ADDITIONAL_STAT}-1`)).getByText('Saved');
  // Laying out the rows must leave the caller's array whole.
  expect(statistics).toHaveLength(3);
  // The card was given the value 0, which the ring shows as a dash.
  within(screen.getByTestId(testIds.STATISTIC)).getByText('-');
});

test('an error replaces everything else', async () => {
  await render(
    <StatisticCard hasError heading="Views" value={3} buttonLabel="Go" buttonOnPress={() => {}} />,
  );
  screen.getByText("We can't load your data right now");
  expect(screen.queryByText('Views')).toBeNull();
  expect(screen.queryByText('Go')).toBeNull();
});
