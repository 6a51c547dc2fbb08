// The board's two lists come through Firestore's REST interface, which can leave fields out.
import { config } from '@/config';
import { isApiError, sendRequest } from '@/services/http';
import { captureException } from '@/services/telemetry';
import { getAuthToken, getAuthUser } from './jobsBoardApi';

export const JOBS_BOARD_SENTRY_TAG = 'jobsBoard';

/** A job as the lists hold it. */
export interface JBJobSummary {
  id: string;
  title: string;
  description: string;
  categoryId?: number;
  category?: string;
  postcode: string;
  consumerName: string;
  preferredStart: { label?: string; level?: number; option?: string };
  additionalData: { question: string; answer: string }[];
  expiryDate?: Date;
  dateUpdated?: Date;
  dateCreated?: Date;
  interestedTradesCount: number;
}

export interface JBLeadSummary {
  jobId: string;
  status: string;
}

const JOB_FIELDS: (keyof JBJobSummary)[] = [
  'id',
  'title',
  'description',
  'categoryId',
  'category',
  'postcode',
  'consumerName',
  'preferredStart',
  'additionalData',
  'expiryDate',
  'dateUpdated',
  'dateCreated',
  'interestedTradesCount',
];

interface RestValue {
  stringValue?: string;
  integerValue?: string;
  timestampValue?: string;
  booleanValue?: boolean;
  mapValue?: { fields?: RestFields };
  arrayValue?: { values?: RestValue[] };
}
type RestFields = Record<string, RestValue | undefined>;
type RestResult = { document?: { name: string; fields?: RestFields } };

const text = (value?: RestValue) => value?.stringValue ?? '';
const date = (value?: RestValue) =>
  value?.timestampValue ? new Date(value.timestampValue) : undefined;

function integer(value?: RestValue) {
  const number = Number.parseInt(value?.integerValue ?? '', 10);
  return Number.isNaN(number) ? undefined : number;
}

function toJob(fields: RestFields): JBJobSummary {
  const start = fields.preferredStart?.mapValue?.fields;
  return {
    id: text(fields.id),
    title: text(fields.title),
    description: text(fields.description),
    categoryId: integer(fields.categoryId),
    category: fields.category?.stringValue,
    postcode: text(fields.postcode),
    consumerName: text(fields.consumerName),
    preferredStart: {
      label: start?.label?.stringValue,
      level: integer(start?.level),
      option: start?.option?.stringValue,
    },
    additionalData: (fields.additionalData?.arrayValue?.values ?? []).map(({ mapValue }) => ({
      question: text(mapValue?.fields?.question),
      answer: text(mapValue?.fields?.answer),
    })),
    expiryDate: date(fields.expiryDate),
    dateUpdated: date(fields.dateUpdated),
    dateCreated: date(fields.dateCreated),
    interestedTradesCount: integer(fields.interestedTradesCount) ?? 0,
  };
}

interface Query {
  /** The documents' name in the message of a failure. */
  subject: string;
  parent?: string;
  collectionId: string;
  fields: string[];
  where?: object;
}

const abortError = () => Object.assign(new Error('The read was aborted'), { name: 'AbortError' });

async function runQuery(
  { subject, parent = '', collectionId, fields, where }: Query,
  signal: AbortSignal,
) {
  const { firestoreRestUrl, jobsBoardFirebaseConfig } = config;
  const documents = `projects/${jobsBoardFirebaseConfig.projectId}/databases/(default)/documents`;
  const token = await getAuthToken();
  const structuredQuery = {
    from: [{ collectionId, allDescendants: false }],
    select: { fields: fields.map(fieldPath => ({ fieldPath })) },
    where,
  };
  const { data } = await sendRequest({
    method: 'POST',
    url: `${firestoreRestUrl}/v1/${documents}${parent}:runQuery`,
    headers: { Authorization: `Bearer ${token}`, 'Content-Type': 'application/json' },
    body: JSON.stringify({ structuredQuery }),
    signal,
  }).catch(error => {
    if (signal.aborted) throw abortError();
    const status = isApiError(error) && error.response?.status;
    throw status ? new Error(`Unable to load ${subject}. Status code: ${status}`) : error;
  });
  // On phones a read that is aborted in mid-body succeeds, with the part that came.
  if (signal.aborted) throw abortError();
  if (!Array.isArray(data)) throw new Error(`Unable to load ${subject}. The answer is no list.`);
  return data.flatMap(({ document }: RestResult) => document ?? []);
}

const fieldFilter = (fieldPath: string, op: string, value: RestValue) => ({
  fieldFilter: { field: { fieldPath }, op, value },
});

/** The jobs on offer to the member's trade, newest first. */
export async function getAllJobs(signal: AbortSignal): Promise<JBJobSummary[]> {
  const user = await getAuthUser();
  const { shortId } = (await user.getIdTokenResult()).claims;
  if (typeof shortId !== 'string') throw new Error('The Jobs Board token has no shortId');

  const filters = [
    fieldFilter('active', 'EQUAL', { booleanValue: true }),
    fieldFilter('t', 'ARRAY_CONTAINS', { stringValue: shortId }),
    fieldFilter('expiryDate', 'GREATER_THAN', { timestampValue: new Date().toISOString() }),
  ];
  const where = { compositeFilter: { op: 'AND', filters } };
  const documents = await runQuery(
    { subject: 'jobs', collectionId: 'jobs', fields: JOB_FIELDS, where },
    signal,
  );

  const created = ({ dateCreated }: JBJobSummary) => dateCreated?.getTime() ?? 0;
  return documents
    .flatMap(({ name, fields = {} }) => {
      const job = toJob(fields);
      if (job.id) return job;
      captureException(new Error('A job without an id was left off the board'), {
        tags: { module: JOBS_BOARD_SENTRY_TAG },
        extra: { action: 'Fetch jobs', document: name },
      });
      return [];
    })
    .sort((a, b) => created(b) - created(a));
}

/** The trade's leads that belong to a job: an unspent credit belongs to none. */
export async function getAllTradeLeads(
  companyId: number,
  signal: AbortSignal,
): Promise<JBLeadSummary[]> {
  const documents = await runQuery(
    {
      subject: 'trade leads',
      parent: `/trades/${companyId}`,
      collectionId: 'leads',
      fields: ['jobId', 'status'],
    },
    signal,
  );
  return documents
    .map(({ fields }) => ({ jobId: text(fields?.jobId), status: text(fields?.status) }))
    .filter(({ jobId, status }) => jobId && status);
}
