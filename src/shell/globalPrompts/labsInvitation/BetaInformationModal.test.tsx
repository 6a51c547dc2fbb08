/*
 * Checks when the invitation appears and that either answer closes it even if storing fails. The
 * transaction and the failure toast are mocked; the flag, contexts and hook run as in the app.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { showFailureToast } from '@/components';
import { runTransaction } from '@/services/firestore';
import { source } from '@/services/remoteConfig/source';
import { CompanyContext, UserContext } from '@/session';
import { BetaInformationModal } from './BetaInformationModal';

jest.mock('@/services/firestore', () => ({
  ...jest.requireActual('@/services/firestore'),
  runTransaction: jest.fn(),
}));
jest.mock('@/components', () => ({
  ...jest.requireActual('@/components'),
  showFailureToast: jest.fn(),
}));

/**
 * The user needs a company, because the hook throws before the transaction when there is no
 * `companyId`.
 */
const App = ({ companyV2 }: { companyV2?: object }) => (
  <UserContext value={{ user: { companies: [123] } } as any}>
    <CompanyContext value={{ companyV2 } as any}>
      <BetaInformationModal />
    </CompanyContext>
  </UserContext>
);

beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(source.getValue).mockReturnValue('true');
});

// An unloaded company must not be taken for one that was never asked.
test.each([
  ['not loaded yet', undefined],
  ['asked before', { details: { hasBeenPromptedForBeta: true } }],
])('no invitation for a company that is %s', async (_case, companyV2) => {
  await render(<App companyV2={companyV2} />);
  expect(screen.queryByText('Close')).toBeNull();
});

test.each([
  ['Sign up to test new features', true],
  ['Close', false],
])('"%s" closes the invitation although its write fails', async (button, isTold) => {
  // The hook marks the question as answered before it writes, so the rejection can't bring the
  // invitation back. Only a failed sign-up is told to the member.
  jest.mocked(runTransaction).mockRejectedValueOnce(new Error('Permission denied'));
  await render(<App companyV2={{}} />);
  await fireEvent.press(screen.getByText(button));
  expect(runTransaction).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Close')).toBeNull();
  expect(showFailureToast).toHaveBeenCalledTimes(isTold ? 1 : 0);
});
