/*
 * Checks the standard label of a status and an override whose double asterisks mark bold text.
 */
import { render, screen } from '@testing-library/react-native';
import { DocStatusType, DocumentStatus } from './DocumentStatus';

test('shows the words of its status, or those given with their bold parts', async () => {
  await render(<DocumentStatus documentStatus={DocStatusType.UNKNOWN} />);
  expect(screen.getByText('No active policy')).toBeOnTheScreen();

  await screen.rerender(
    <DocumentStatus documentStatus={DocStatusType.EXPIRED} labelOverride="Ran out **today**" />,
  );
  // The asterisks are gone from the full text, and the bold part is an element of its own.
  expect(screen.getByText('Ran out today')).toBeOnTheScreen();
  expect(screen.getByText('today')).toHaveStyle({ fontFamily: 'openSans_bold' });
});
