import { LeadSchema } from '../../src/schemas/lead';
import { timestampNow } from '../../src/schemas/timestamps';
import { median } from './measure';

const now = timestampNow();

const makeLead = (_: unknown, index: number) => ({
  _documentId: `J${index}`,
  jobId: `J${index}`,
  companyId: 4821,
  title: 'Replace a kitchen tap',
  description: 'The tap drips and the isolating valve is stuck. '.repeat(8),
  postcode: 'PO1 2AB',
  consumerName: 'Ann Example',
  preferredStart: { option: 'WITHIN2_WEEKS', label: 'Within 2 weeks', level: 2 },
  dateCreated: now,
  dateOffered: now,
  dateDisplayOrder: now,
  dateUpdated: now,
  dateResponded: now,
  status: 'TENTATIVELY_ACCEPTED',
  acceptedStatus: 'QUOTED',
  acceptStatusHistory: [
    { status: 'INTERESTED', dateUpdated: now },
    { status: 'QUOTED', dateUpdated: now },
  ],
  consumerDetails: { email: 'ann@home.example', phone: '07700 900123' },
  additionalData: [
    { question: 'What needs doing?', answer: 'A new tap' },
    { question: 'Do you own the property?', answer: 'Yes' },
  ],
  viewed: true,
  closed: false,
  source: 'SEARCH',
  tags: [],
  correlationId: `C${index}`,
});

/** The milliseconds that so many stored leads take to parse. */
export function timeToParse(count: number) {
  const times = Array.from({ length: 15 }, () => {
    const leads = Array.from({ length: count }, makeLead);
    const start = performance.now();
    for (const lead of leads) LeadSchema.parse(lead);
    return performance.now() - start;
  });
  return median(times);
}
