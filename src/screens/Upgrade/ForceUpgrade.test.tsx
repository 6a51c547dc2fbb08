/*
 * Checks that ForceUpgrade keeps its children on the screen while unsaved work is held, and
 * switches to the upgrade notice after the hold is let go.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { holdUnsavedWork } from '@/components';
import { ForceUpgrade } from './ForceUpgrade';

let mockIsDue = false;
jest.mock('./useVersionCheck', () => ({ useShouldForceUpgrade: () => mockIsDue }));

test('an upgrade that becomes due leaves the member their unsaved work', async () => {
  const app = () => (
    <ForceUpgrade>
      <Text>Half a quote</Text>
    </ForceUpgrade>
  );
  await render(app());
  const letGo = holdUnsavedWork({});
  // The mocked hook reads this during render, so it takes effect with the next rerender.
  mockIsDue = true;
  await screen.rerender(app());
  expect(screen.getByText('Half a quote')).toBeOnTheScreen();

  letGo();
  await screen.rerender(app());
  expect(screen.getByText('App update required')).toBeOnTheScreen();
});
