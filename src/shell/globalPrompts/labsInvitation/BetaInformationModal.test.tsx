import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { hideToast } from '@/components';
import { deleteConfirmed, setConfirmed } from '@/services/firestore';
import { source } from '@/services/remoteConfig/source';
import { CompanyContext, UserContext } from '@/session';
import { BetaInformationModal } from './BetaInformationModal';

jest.mock('@/services/firestore', () => ({
  ...jest.requireActual('@/services/firestore'),
  setConfirmed: jest.fn(async () => true),
  deleteConfirmed: jest.fn(async () => {}),
}));

const App = ({ companyV2 }: { companyV2?: object }) => (
  <UserContext value={{ user: { companies: [123] } } as any}>
    <CompanyContext value={{ companyV2 } as any}>
      <BetaInformationModal />
    </CompanyContext>
  </UserContext>
);

const write = (collection: string, document: object) =>
  expect.objectContaining({ collection, doc: '123', document });

beforeEach(() => {
  jest.mocked(source.getValue).mockReturnValue('true');
  jest.mocked(setConfirmed).mockClear();
});

// A toast's timer would outlive the tests.
afterEach(hideToast);

test.each([
  ['not loaded yet', undefined],
  ['asked before', { details: { hasBeenPromptedForBeta: true } }],
])('no invitation for a company that is %s', async (_case, companyV2) => {
  await render(<App companyV2={companyV2} />);
  expect(screen.queryByText('Close')).toBeNull();
});

test('an answer that fails can be given again; the one that succeeds closes the invitation', async () => {
  jest.mocked(setConfirmed).mockRejectedValueOnce(new Error('Permission denied'));
  await render(<App companyV2={{}} />);

  await fireEvent.press(screen.getByText('Close'));
  expect(setConfirmed).toHaveBeenCalledTimes(1);

  const signUp = screen.getByRole('button', { name: 'Sign up to test new features' });
  await waitFor(() => expect(signUp).toBeEnabled());
  await fireEvent.press(signUp);
  expect(setConfirmed).toHaveBeenCalledWith(
    write('companies', { details: { hasBeenPromptedForBeta: true } }),
  );
  expect(setConfirmed).toHaveBeenCalledWith(
    write('betaParticipation', { companyId: 123, dateCreated: expect.anything() }),
  );
  expect(screen.queryByText('Close')).toBeNull();
});

test('declining after a sign-up that failed halfway takes the company out again', async () => {
  jest
    .mocked(setConfirmed)
    .mockResolvedValueOnce(true)
    .mockRejectedValueOnce(new Error('No signal'));
  await render(<App companyV2={{}} />);
  await fireEvent.press(screen.getByText('Sign up to test new features'));
  const decline = screen.getByRole('button', { name: 'Close' });
  await waitFor(() => expect(decline).toBeEnabled());
  expect(deleteConfirmed).not.toHaveBeenCalled();

  await fireEvent.press(decline);
  expect(deleteConfirmed).toHaveBeenCalledWith({ collection: 'betaParticipation', doc: '123' });
  expect(screen.queryByText('Close')).toBeNull();
});
