import { renderHook } from '@testing-library/react-native';
import { AcceptedStatus, DeclineReason, LeadStatus } from '@/schemas';
import { updateDoc } from '@/services/firestore';
import { useUserContext } from '@/session';
import { useLeadUpdates } from './useLeadUpdates';
import { useProgressStatusUpdate } from './useProgressPromptUpdates';

jest.mock('@/session', () => ({ useUserContext: jest.fn() }));
jest.mock('@/services/firestore', () => ({
  FirestoreCollection: { Companies: 'companies', Leads: 'leads' },
  updateDoc: jest.fn(async () => {}),
  serverTimestamp: () => 'server time',
  timestampNow: () => 'device time',
  arrayUnion: (entry: object) => ({ added: entry }),
}));

const signIn = (displayName: string | null, email?: string, companyId?: number) =>
  jest.mocked(useUserContext).mockReturnValue({ user: { displayName, email }, companyId } as never);

const written = () => jest.mocked(updateDoc).mock.lastCall![0];

beforeEach(() => {
  jest.mocked(updateDoc).mockClear();
  signIn('Sam', 'sam@example.com', 101);
});

test.each([
  ['Sam', 'Sam', 'sam@example.com'],
  ['sam@example.com', '', 'sam@example.com'],
  ['unknown', null, undefined],
])(
  'an answer is signed by %s and keeps the place in the lists',
  async (name, displayName, email) => {
    signIn(displayName, email, 101);
    const { result } = await renderHook(useLeadUpdates);
    await result.current.updateJobStatus('job', LeadStatus.TentativelyDeclined);
    expect(written()).toEqual({
      collection: 'companies',
      doc: '101',
      sub: { collection: 'leads', doc: 'job' },
      document: {
        status: 'TENTATIVELY_DECLINED',
        respondedBy: name,
        dateResponded: 'server time',
        dateUpdated: 'server time',
      },
    });
  },
);

const progress = {
  acceptedStatus: 'QUOTED',
  acceptStatusHistory: { added: { status: 'QUOTED', dateUpdated: 'device time' } },
  acceptedStatusDateUpdated: 'server time',
  dateDisplayOrder: 'server time',
  dateUpdated: 'server time',
};

test('progress is added to the history and moves the job up', async () => {
  const { result } = await renderHook(useLeadUpdates);
  await result.current.updateJobAcceptedStatus('job', AcceptedStatus.Quoted);
  expect(written().document).toEqual(progress);

  const { result: prompt } = await renderHook(useProgressStatusUpdate);
  await prompt.current('job', AcceptedStatus.Quoted);
  expect(written().document).toEqual({
    ...progress,
    progressUpdateDate: 'server time',
    progressModalViewedDate: 'server time',
  });
});

test('a decline without own words leaves earlier ones in place', async () => {
  const { result } = await renderHook(useLeadUpdates);
  await result.current.updateSurveyStatus('job', DeclineReason.TooFar, '');
  expect(written().document).toEqual({ declineReason: 'TOO_FAR', dateUpdated: 'server time' });
});

test('nothing is written without a company', async () => {
  signIn('Sam');
  const { result } = await renderHook(useLeadUpdates);
  await expect(result.current.addJobNote('job', '')).rejects.toThrow('companyId undefined');
  expect(updateDoc).not.toHaveBeenCalled();
});
