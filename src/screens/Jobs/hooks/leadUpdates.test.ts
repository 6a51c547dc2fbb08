import { renderHook } from '@testing-library/react-native';
import { AcceptedStatus, DeclineReason, LeadStatus } from '@/schemas';
import { type StoredFields, updateConfirmed } from '@/services/firestore';
import { useUserContext } from '@/session';
import { useLeadUpdates } from './useLeadUpdates';
import { useProgressStatusUpdate } from './useProgressPromptUpdates';

jest.mock('@/session', () => ({ useUserContext: jest.fn() }));
jest.mock('@/services/firestore', () => ({
  ...jest.requireActual('@/services/firestore/documents'),
  updateConfirmed: jest.fn(),
  serverTimestamp: () => 'server time',
  timestampNow: () => 'device time',
  arrayUnion: (entry: object) => ({ added: entry }),
}));

const signIn = (displayName: string | null, email?: string, companyId?: number) =>
  jest.mocked(useUserContext).mockReturnValue({ user: { displayName, email }, companyId } as never);

let job: StoredFields;
let written: object | undefined;
jest.mocked(updateConfirmed).mockImplementation(async ({ document, ...path }) => {
  const fields = typeof document === 'function' ? document(job) : document;
  written = fields && { ...path, document: fields };
  return written !== undefined;
});

beforeEach(() => {
  job = { status: 'OFFERED' };
  written = undefined;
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
    expect(written).toEqual({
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
  expect(written).toMatchObject({ document: progress });

  const { result: prompt } = await renderHook(useProgressStatusUpdate);
  await prompt.current('job', AcceptedStatus.Quoted);
  const marks = { progressUpdateDate: 'server time', progressModalViewedDate: 'server time' };
  expect(written).toMatchObject({ document: { ...progress, ...marks } });

  job.acceptedStatus = 'QUOTED';
  await prompt.current('job', AcceptedStatus.Quoted);
  expect(written).toHaveProperty('document', { ...marks, dateUpdated: 'server time' });
});

const { TentativelyAccepted, TentativelyDeclined } = LeadStatus;
test.each([
  ['an acceptance', 'ACCEPTED', TentativelyAccepted, false],
  ['a decline', 'DECLINED', TentativelyDeclined, false],
  ['a decline of a job that was accepted elsewhere', 'ACCEPTED', TentativelyDeclined, true],
  ['an acceptance of a job that was declined elsewhere', 'DECLINED', TentativelyAccepted, true],
])('%s writes nothing when the job is %s already', async (_, status, answer, isRefused) => {
  job = { status };
  const { result } = await renderHook(useLeadUpdates);
  const update = result.current.updateJobStatus('job', answer);
  await (isRefused ? expect(update).rejects.toThrow('no longer on offer') : update);
  expect(written).toBeUndefined();
});

test('a job that the homeowner has closed takes no acceptance, and needs no decline', async () => {
  job = { status: 'OFFERED', closed: true };
  const { result } = await renderHook(useLeadUpdates);
  const update = result.current.updateJobStatus('job', TentativelyAccepted);
  await expect(update).rejects.toThrow('no longer on offer');
  await result.current.updateJobStatus('job', TentativelyDeclined);
  expect(written).toBeUndefined();
});

test.each([
  ['the same step is not added again', 'QUOTED', false],
  ['a completed job stays completed', 'COMPLETED', true],
  ['a lost job stays lost', 'LOST', true],
])('%s', async (_, acceptedStatus, isRefused) => {
  job = { status: 'ACCEPTED', acceptedStatus };
  const { result } = await renderHook(useLeadUpdates);
  const update = result.current.updateJobAcceptedStatus('job', AcceptedStatus.Quoted);
  await (isRefused ? expect(update).rejects.toThrow('final') : update);
  expect(written).toBeUndefined();
});

test('a decline without own words leaves earlier ones in place', async () => {
  const { result } = await renderHook(useLeadUpdates);
  await result.current.updateSurveyStatus('job', DeclineReason.TooFar, '');
  const document = { declineReason: 'TOO_FAR', dateUpdated: 'server time' };
  expect(written).toHaveProperty('document', document);
});

test('nothing is written without a company', async () => {
  signIn('Sam');
  const { result } = await renderHook(useLeadUpdates);
  await expect(result.current.addJobNote('job', '')).rejects.toThrow('companyId undefined');
  expect(written).toBeUndefined();
});
