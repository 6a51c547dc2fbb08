/*
 * Pins down how the stored-document schemas treat missing, null, unknown and damaged values. Each
 * describeSchema call gives a small base document and a table of changes; the helper merges them,
 * parses the result and compares the fields that the case names. Values go in as stored timestamps
 * and are expected back as dates. One separate test covers the reporting of damaged parts, which a
 * table of inputs and outputs can't express.
 */
import type { z } from 'zod';
import {
  AlbumSchema,
  AvailabilitySchema,
  CampaignDatabaseSchema,
  CategorySchema,
  CompaniesSchema,
  CompanyAccreditationSchema,
  CompanySchema,
  DashboardSchema,
  JBJobSchema,
  JBLeadSchema,
  JBTradeSchema,
  LeadSchema,
  MembershipSwitchSchema,
  onDamagedRecord,
  QuoteSchema,
  RequestReviewSchema,
  ReviewSchema,
  SubcontractingSchema,
  UserSchema,
} from '.';
import { timestampFromDate } from './timestamps';

type Fields = Record<string, unknown>;
/**
 * An empty parsed object asserts no more than that the document is accepted, as for the largest
 * proof below.
 */
type Case = [what: string, changes: Fields, parsed: Fields | 'fails'];

/**
 * The same instant in two forms: stored goes into the documents, and date is what the schemas must
 * give back.
 */
const date = new Date('2026-03-01T10:00:00Z');
const stored = timestampFromDate(date);
const MISSING = undefined;

/** Each case changes some fields of a document that parses; a field set to undefined is left out. */
function describeSchema(name: string, schema: z.ZodType, document: Fields, cases: Case[]) {
  test.each(cases)(`${name}: %s`, (_, changes, parsed) => {
    // The filter runs after the merge, so MISSING can take away a field that the base document
    // has. A null is kept, because the schemas often treat it differently from a missing key.
    // Nested objects are not filtered.
    const fields = Object.fromEntries(
      Object.entries({ ...document, ...changes }).filter(([, value]) => value !== MISSING),
    );
    const result = schema.safeParse(fields);
    // This asserts the refusal but not which field caused it, so the base document must itself
    // parse; otherwise the case would pass for the wrong reason.
    if (parsed === 'fails') return expect(result.success).toBe(false);
    // Comparing the error instead of the success mark makes a failing test print what the schema
    // objected to.
    expect(result.error).toBeUndefined();
    for (const [field, value] of Object.entries(parsed)) {
      // The field name is compared along with the value so that a failure shows which field
      // differs. toEqual treats an undefined property like a missing one, so an expected undefined
      // holds in either form.
      expect([field, (result.data as Fields)[field]]).toEqual([field, value]);
    }
  });
}

// Unknown text in status reads as absent, but a value of another type fails the lead. The option
// of a start wish has three outcomes: missing gives FLEXIBLE, null gives undefined, and a known
// value is expected to stay. The status in the progress history follows a similar split, where
// missing means INTERESTED and empty text means none.
describeSchema(
  'lead',
  LeadSchema,
  {
    jobId: 'J9',
    description: 'A new kitchen tap',
    postcode: 'PO1 2AB',
    consumerName: 'Ann',
    dateCreated: stored,
  },
  [
    ['fills in what is missing', {}, { title: '', notes: '', tags: [], dateCreated: date }],
    ['drops fields that it does not declare', { _documentId: 'J9' }, { _documentId: undefined }],
    ['reads an unknown status as absent', { status: 'PARKED' }, { status: undefined }],
    ['keeps a null decline reason', { declineReason: null }, { declineReason: null }],
    [
      'reads an unknown start wish as absent',
      { requestedStartDate: 'X' },
      { requestedStartDate: undefined },
    ],
    ['refuses a status of another kind', { status: true }, 'fails'],
    ['refuses a null mark', { viewed: null }, 'fails'],
    ['refuses null tags', { tags: null }, 'fails'],
    ['refuses a date stored as text', { dateCreated: '2026-03-01' }, 'fails'],
    ['refuses company 0', { companyId: 0 }, 'fails'],
    ['accepts a null company', { companyId: null }, { companyId: null }],
    [
      'is flexible without a start wish',
      { preferredStart: { label: 'Soon' } },
      { preferredStart: { label: 'Soon', option: 'FLEXIBLE' } },
    ],
    [
      'has no start wish when it is null',
      { preferredStart: { label: 'Soon', option: null } },
      { preferredStart: { label: 'Soon', option: undefined } },
    ],
    ['needs the label of a start wish', { preferredStart: {} }, 'fails'],
    [
      'reads progress without a status as interested, and an empty one as none',
      { acceptStatusHistory: [{ dateUpdated: stored }, { dateUpdated: stored, status: '' }] },
      {
        acceptStatusHistory: [
          { dateUpdated: date, status: 'INTERESTED' },
          { dateUpdated: date, status: undefined },
        ],
      },
    ],
    [
      'fills in contact details',
      { consumerDetails: {} },
      { consumerDetails: { email: '', phone: '' } },
    ],
  ],
);

// Switches go by truthiness, so the text 'false' turns one on and a missing one is off. Damage is
// handled at different levels: an unknown insurance status fails the whole document, an unknown
// picture status just becomes undefined, and a damaged album summary is dropped from its list. Of
// the three summaries in the last case, the first has no id and the second has a rotation of 45,
// so B alone remains.
describeSchema('company document', CompaniesSchema, {}, [
  ['may be empty', {}, { services: [], details: undefined }],
  ['refuses null details', { details: null }, 'fails'],
  [
    'reads switches by their truth',
    { details: { canAccessJobsBoard: 'false' } },
    { details: { canAccessJobsBoard: true, canViewJobsBoardPrices: false } },
  ],
  [
    'accepts null insurance',
    { details: { pli: null } },
    { details: { canAccessJobsBoard: false, canViewJobsBoardPrices: false } },
  ],
  ['refuses an unknown insurance status', { details: { pli: { status: 'LOST' } } }, 'fails'],
  [
    'reads an unknown picture status as absent',
    { details: { logo: { status: 'NEW' } } },
    {
      details: {
        canAccessJobsBoard: false,
        canViewJobsBoardPrices: false,
        logo: { status: undefined },
      },
    },
  ],
  [
    'fills in an album summary',
    { albums: [{ id: 'A', title: null, imageCount: null }] },
    { albums: [{ id: 'A', title: '', description: '', imageCount: 0, flaggedImageCount: 0 }] },
  ],
  [
    'leaves out damaged album summaries',
    { albums: [{}, { id: 'A', thumbnailMetadata: { rotation: 45 } }, { id: 'B' }] },
    { albums: [{ id: 'B', title: '', description: '', imageCount: 0, flaggedImageCount: 0 }] },
  ],
]);

test('a damaged part of the company document reads as absent and is reported', () => {
  const report = jest.fn();
  // The listener is set before parsing because the reports are made during safeParse.
  onDamagedRecord(report);
  const { data } = CompaniesSchema.safeParse({
    metrics: { yearly: { ratingAverage: 9 } },
    categories: { primary: [{ postcode: 'PO1', webCatId: 0 }], subCategories: [] },
    leadCounters: { unread: 3 },
  });
  expect(data).toMatchObject({ leadCounters: { unread: 3 } });
  expect([data?.metrics, data?.categories]).toEqual([undefined, undefined]);
  // Two damaged parts must give exactly two reports, each with a single Error; the intact
  // leadCounters add none.
  expect(report.mock.calls).toEqual([[expect.any(Error)], [expect.any(Error)]]);
});

/**
 * Has no fileSize, so that each proof case sets its own at the edge of the accepted range.
 */
const attachment = {
  fileName: 'a.pdf',
  reference: 'x/a.pdf',
  uploadedDate: stored,
  mimeType: 'application/pdf',
};
/**
 * Lies before date, so sorting newest first must move it from the front of the history to the end.
 */
const older = timestampFromDate(new Date('2025-01-01'));

// The history goes in as older, a, b and must come out as a, b, older. Since a and b share a date,
// sorting oldest first and then reversing would wrongly give b, a. For proof, 20971520 (20 * 1024
// * 1024) passes, while one more and 0 are both refused.
describeSchema(
  'company accreditation',
  CompanyAccreditationSchema,
  { accreditationId: 7, isDeleted: false, history: [], modifiedDate: stored },
  [
    [
      'sorts its history newest first, equal dates as stored',
      {
        history: [
          { updatedDate: older },
          { updatedDate: stored, reason: 'a' },
          { updatedDate: stored, reason: 'b' },
        ],
      },
      {
        history: [
          { updatedDate: date, reason: 'a' },
          { updatedDate: date, reason: 'b' },
          { updatedDate: older.toDate() },
        ],
      },
    ],
    ['accepts the largest proof', { proof: [{ ...attachment, fileSize: 20971520 }] }, {}],
    ['refuses a larger proof', { proof: [{ ...attachment, fileSize: 20971521 }] }, 'fails'],
    ['refuses an empty proof', { proof: [{ ...attachment, fileSize: 0 }] }, 'fails'],
    ['refuses a null mark', { withFurtherAction: null }, 'fails'],
  ],
);

const albumItem = { id: 'I', dateCreated: stored };

// An unknown label costs an item its label, but a label of another type costs the list that item.
// The second case therefore puts an intact item beside the damaged one and expects one of the two
// to survive. A null thumbnail belongs to the album itself and fails it.
describeSchema(
  'album',
  AlbumSchema,
  {
    dateCreated: stored,
    dateModified: stored,
    id: 'A',
    items: [],
    itemsOrder: [],
    title: 'Kitchens',
  },
  [
    [
      'reads an unknown label as absent',
      { items: [{ ...albumItem, label: 'MID' }] },
      { items: [{ id: 'I', dateCreated: date }] },
    ],
    [
      'leaves out a damaged item',
      { items: [{ ...albumItem, label: true }, albumItem] },
      { items: [{ id: 'I', dateCreated: date }] },
    ],
    ['refuses a null thumbnail', { thumbnail: null }, 'fails'],
  ],
);

/**
 * The percentage may be negative and fractional, and is not checked against the counts: going from
 * 2 to 1 would be -50, yet -12.5 parses.
 */
const item = { count: 1, previousCount: 2, percentage: -12.5 };
const period = {
  phoneCall: item,
  directMessage: item,
  sms: item,
  raq: item,
  job: item,
  profileView: item,
  jobOpportunity: item,
};

// A period that is left out reads as undefined, but null is not accepted in its place.
describeSchema('dashboard', DashboardSchema, { companyId: 1, hasDirectories: true }, [
  [
    'may hold one period alone',
    { sevenDays: period },
    { sevenDays: period, thirtyDays: undefined },
  ],
  ['refuses a null period', { ninetyDays: null }, 'fails'],
]);

// Defaults apply to missing fields alone. A null status, lineItems or homeownerDetails becomes
// undefined, so code that reads a quote can't rely on the default being there. A line needs no
// more than its id; its title becomes empty and its amounts 0.
describeSchema('quote', QuoteSchema, { quoteId: 'Q' }, [
  [
    'fills in what is missing',
    {},
    { status: 'DRAFT', lineItems: [], homeownerDetails: {}, totalAmount: 0, title: '' },
  ],
  [
    'takes no default for null',
    { status: null, lineItems: null, homeownerDetails: null },
    { status: undefined, lineItems: undefined, homeownerDetails: undefined },
  ],
  ['has no status when it is unknown', { status: 'SENT' }, { status: undefined }],
  [
    'fills in a line',
    { lineItems: [{ id: 'L' }] },
    {
      lineItems: [
        {
          id: 'L',
          title: '',
          discountAmount: 0,
          numberOfUnits: 0,
          pricePerUnit: 0,
          subtotalAmount: 0,
          totalAmount: 0,
          vatAmount: 0,
          vatRate: 0,
        },
      ],
    },
  ],
  ['refuses an amount as text', { totalAmount: '12' }, 'fails'],
]);

// The null reviewer and the missing one are tested apart because they end differently: undefined
// against a reviewer with empty names. The text 'soon' makes an invalid date, which the schema
// refuses instead of passing on.
describeSchema('review', ReviewSchema, { id: 'R', companyId: 1, rating: 4.5 }, [
  [
    'fills in the reviewer',
    {},
    {
      rating: 4.5,
      reviewer: { firstName: '', lastName: '', postcode: '' },
      processingReport: false,
    },
  ],
  ['has no reviewer when it is null', { reviewer: null }, { reviewer: undefined }],
  [
    'keeps sub-scores',
    { rating: { tidiness: null, courtesy: 9 } },
    { rating: { tidiness: null, courtesy: 9 } },
  ],
  ['accepts a null rating', { rating: null }, { rating: null }],
  ['needs a rating', { rating: MISSING }, 'fails'],
  ['refuses a rating as text', { rating: '5' }, 'fails'],
  ['reads a date text', { dateWorkCompleted: '2026-03-01T10:00:00Z' }, { dateWorkCompleted: date }],
  ['refuses a text that is no date', { dateWorkCompleted: 'soon' }, 'fails'],
]);

// Every field but jobId and dateCreated is damaged or missing here, yet the request must parse and
// keep J9, since losing it would hide that the customer was already asked.
describeSchema('review request', RequestReviewSchema, { id: 'R', dateCreated: stored }, [
  ['is not reminded of yet', { email: null }, { sent: false, fullName: '', email: undefined }],
  [
    'still names its job when other fields are damaged',
    { jobId: 'J9', id: MISSING, fullName: 9, email: {}, phone: 9, categoryId: 'x', uniqueName: 9 },
    { jobId: 'J9', id: '', fullName: '', email: undefined },
  ],
]);

// A missing start wish is filled in with UNKNOWN, while null is refused. Inside additionalData the
// rule is looser, and a null answer becomes empty text.
describeSchema('jobs-board job', JBJobSchema, { id: 'J' }, [
  [
    'fills in what is missing',
    {},
    { preferredStart: { option: 'UNKNOWN' }, additionalData: [], interestedTradesCount: 0 },
  ],
  ['refuses a null start wish', { preferredStart: null }, 'fails'],
  [
    'accepts a null answer',
    { additionalData: [{ question: 'Why?', answer: null }] },
    { additionalData: [{ question: 'Why?', answer: '' }] },
  ],
]);

// canViewPrices keeps three states apart: undefined when missing, false when null, and otherwise
// its truth. The other flags fall back to false when missing. A credit count of -1 is raised to 0.
describeSchema('jobs-board trade', JBTradeSchema, { id: 'T', companyId: '1' }, [
  [
    'reads flags by their truth',
    { canExpressInterest: 'false', canViewJobs: 0 },
    { canExpressInterest: true, canViewJobs: false, canAccessJobsBoard: false },
  ],
  ['leaves missing prices absent', {}, { canViewPrices: undefined }],
  ['hides prices when null', { canViewPrices: null }, { canViewPrices: false }],
  ['reads fewer credits than none as none', { leadsRemaining: -1 }, { leadsRemaining: 0 }],
]);

describeSchema('jobs-board lead', JBLeadSchema, { id: 'L' }, [
  ['needs both contact details', { homeowner: { email: 'a@b.example' } }, 'fails'],
]);

/**
 * The balance of 120 exceeds the maximum of 100 on purpose of the case: the schema accepts that,
 * though it refuses a negative maximum.
 */
const budget = { balance: 120, maxBudget: 100, period: stored };

// Null is treated differently by two neighbouring fields: campaignType becomes undefined, while
// isActive stays null, which is still falsy.
describeSchema(
  'campaign',
  CampaignDatabaseSchema,
  {
    _documentId: 'C',
    category: { categoryId: 4, isSearchable: true },
    budgetsAndBalances: { '2026-03-01': budget },
    biddingStrategy: { type: 'MANUAL' },
  },
  [
    ['fills in what is missing', {}, { _documentId: 'C', campaignType: 'PPL', isActive: false }],
    [
      'takes no default for null',
      { campaignType: null, isActive: null },
      { campaignType: undefined, isActive: null },
    ],
    [
      'refuses a negative budget',
      { budgetsAndBalances: { x: { ...budget, maxBudget: -1 } } },
      'fails',
    ],
    [
      'refuses a bid without every channel',
      { biddingStrategy: { rateBidsByCategoryId: { 4: { call: 1 } } } },
      'fails',
    ],
  ],
);

const channels = { email: true, phone: false, post: false, sms: true };

// MISSING sits too deep here for describeSchema to filter it out, so post arrives as a key holding
// undefined; a required boolean refuses that just as it would a missing key.
describeSchema('user', UserSchema, {}, [
  ['accepts null push settings', { pushNotifications: null }, { pushNotifications: null }],
  ['refuses a null sound', { pushNotifications: { sound: null } }, 'fails'],
  [
    'needs every marketing channel',
    { contactPreferences: { marketing: { fromThirdParty: { ...channels, post: MISSING } } } },
    'fails',
  ],
]);

// The kind of contract has no default, so a company without membershipFlexible is refused, while
// an unknown plan or a null name is not.
describeSchema('legacy company', CompanySchema, { id: 1, tradeId: 2, membershipFlexible: true }, [
  [
    'reads an unknown plan as absent',
    { membershipType: 'Gold', name: null },
    { membershipType: undefined, name: '' },
  ],
  ['needs the kind of contract', { membershipFlexible: MISSING }, 'fails'],
]);

describeSchema(
  'plan switch',
  MembershipSwitchSchema,
  { action: 'Upgrade', requestedAt: stored, tradeId: 2 },
  [['reads an unknown plan as absent', { to: 'Gold' }, { to: undefined }]],
);

describeSchema('subcontracting', SubcontractingSchema, { companyId: 1, dailyRate: 150 }, [
  ['is not available by default', { available: null }, { available: false }],
  ['refuses a fraction', { dailyRate: 12.5 }, 'fails'],
]);

// Null turns into an empty list for reasons but stays null for lastFetchedAt.
describeSchema(
  'availability',
  AvailabilitySchema,
  { companyId: 1, tradeId: 2, tradeAvailable: true },
  [
    [
      'has no reasons by default',
      { reasons: null, lastFetchedAt: null },
      { reasons: [], lastFetchedAt: null },
    ],
    ['needs the choice', { tradeAvailable: MISSING }, 'fails'],
  ],
);

// The id has to be declared by the schema to survive, since undeclared fields are dropped, as the
// lead cases show for the same key.
describeSchema(
  'category',
  CategorySchema,
  { _documentId: '4', name: 'Plumber', subCategories: [] },
  [['keeps its id', {}, { _documentId: '4' }]],
);
