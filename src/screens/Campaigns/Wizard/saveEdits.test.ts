import { QueryClient } from '@tanstack/react-query';
import type { PriceItem } from '@/api';
import { BiddingStrategyDatabaseTypeEnum } from '@/schemas';
import { createCampaignOperations } from '../hooks/campaignOperations';
import type { CampaignDraft, Sent } from '../rules/draft';
import { estimateCostPerLead, getPricesList } from '../rules/prices';
import { type TestCampaign, testCampaign } from '../rules/testCampaign';
import { NO_WORK_AREAS } from '../rules/workAreas';
import { saveEdits } from './saveEdits';

jest.mock('@/services/firebase', () => ({
  ...jest.requireActual('@/services/firebase'),
  getFirebaseAuthToken: async () => 'token',
}));

const MANUAL = { biddingStrategy: { type: BiddingStrategyDatabaseTypeEnum.Manual } };
const RATES = { call: 10, message: 6, requestAQuote: 8, click: 4, directory: 1 };
const prices: PriceItem[] = [121, 122, null].map(subCategoryId => ({
  ...RATES,
  categoryId: 120,
  subCategoryId,
  averageRate: subCategoryId ? null : 6.5,
}));

const draftOf = (types: number[], isPrimaryCategorySearchable = true): CampaignDraft => ({
  categoryId: 120,
  categoryName: 'Heating engineer',
  isPrimaryCategorySearchable,
  subCategories: types.map(subCatID => ({ subCatID, name: `Type ${subCatID}` })),
  selectedWorkAreas: NO_WORK_AREAS,
  postcodeAreas: {},
  accreditations: ['Gas'],
});

let sent: Record<string, unknown>;
let refused: string | undefined;

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2024, 0, 31) });
  sent = {};
  refused = undefined;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, request) => {
    const name = String(url).split('/').at(-1)!;
    sent[name.includes('email') ? 'email' : name] = JSON.parse(String(request?.body));
    return new Response('{}', { status: name === refused ? 500 : 200 });
  });
});
afterEach(() => jest.useRealTimers());

const selectionOf = ({
  categoryId,
  isPrimaryCategorySearchable,
  subCategories,
}: CampaignDraft) => ({
  selectedCategoryId: categoryId,
  selectedCategoryName: '',
  selectedSubCategoriesIds: subCategories.map(({ subCatID }) => subCatID),
  isPrimaryCategorySearchable,
  selectedWorkAreas: NO_WORK_AREAS,
});

/** The wizard was opened with the one type of work 121 and a budget of 100. */
const save = (
  campaign: TestCampaign | undefined,
  draft: CampaignDraft,
  budget?: number,
  sentBefore: Sent = [],
) =>
  saveEdits(createCampaignOperations(7, 'Firm', new QueryClient()), {
    campaign: campaign && testCampaign(campaign),
    opening: selectionOf(draftOf([121])),
    agreed: { now: campaign?.budget ?? 100 },
    sent: sentBefore,
    onSend: () => {},
    selection: selectionOf(draft),
    draft,
    prices,
    confirmed: budget === undefined ? undefined : { budget, isKept: false },
  });

test.each<[string, TestCampaign, CampaignDraft, number | undefined, string]>([
  ['nothing changed', {}, draftOf([121]), undefined, 'updateSubCategories updateGeographies'],
  ['nothing changed, manual', MANUAL, draftOf([121]), undefined, 'updateGeographies'],
  [
    'one type for another, manual',
    MANUAL,
    draftOf([122]),
    undefined,
    'updateRateBids updateSubCategories email updateGeographies',
  ],
  [
    'the main category off, on a pending request',
    { isActive: false },
    draftOf([121], false),
    undefined,
    'updateParentCategory updateSubCategories updateGeographies',
  ],
  [
    'another main category, chosen after a link to the first page',
    {},
    { ...draftOf([121]), categoryId: 100, accreditations: [] },
    undefined,
    'updateParentCategory updateSubCategories updateGeographies',
  ],
  [
    'a first budget',
    { isActive: false, budget: 0 },
    draftOf([121]),
    80,
    'updateSubCategories updateGeographies updateBudget updateStatus',
  ],
])('%s', async (_, campaign, draft, budget, requests) => {
  await save(campaign, draft, budget);
  expect(Object.keys(sent).join(' ')).toBe(requests);
});

test.each([
  [99, '2024-02-01'],
  [100, '2024-01-01'],
  [250, '2024-01-01'],
])('a budget of %i after one of 100 applies from %s', async (maxBudget, budgetPeriod) => {
  await save({}, draftOf([121]), maxBudget);
  expect(sent.updateBudget).toEqual({ maxBudget, budgetPeriod, isOneTimeTopUp: false });
});

test.each([
  ['a campaign that has not loaded', undefined, draftOf([121])],
  ['a manual type without a price', MANUAL, draftOf([122, 123], false)],
  ['an invalid body', {}, { ...draftOf([121]), categoryId: Number.NaN }],
])('%s sends nothing', async (_, campaign, draft) => {
  await expect(save(campaign, draft)).rejects.toThrow();
  expect(sent).toEqual({});
});

test.each<[string, TestCampaign, string]>([
  ['updateGeographies', {}, 'updateSubCategories updateGeographies'],
  [
    'updateBudget',
    { isActive: false, budget: 0 },
    'updateSubCategories updateGeographies updateBudget',
  ],
])(
  'a refusal of %s ends the run: what costs money comes last',
  async (name, campaign, requests) => {
    refused = name;
    await expect(save(campaign, draftOf([121]), 180)).rejects.toThrow();
    expect(Object.keys(sent).join(' ')).toBe(requests);
  },
);

test('a campaign that could not be activated keeps no budget', async () => {
  refused = 'updateStatus';
  await expect(save({ isActive: false, budget: 0 }, draftOf([121]), 80)).rejects.toThrow();
  expect(sent.updateBudget).toMatchObject({ maxBudget: 0, budgetPeriod: '2024-01-01' });
});

test('what a failed save may have left behind is undone when the member has taken it back', async () => {
  const sentBefore = [{ selection: selectionOf(draftOf([122], false)) }];
  await save(MANUAL, draftOf([121]), undefined, sentBefore);
  expect(sent).toMatchObject({
    updateParentCategory: { category: { isSearchable: true } },
    updateRateBids: { rateBids: [{ ...RATES, subCategoryId: 121 }] },
    updateSubCategories: { updateType: 'Remove', subCategories: [{ categoryId: 122 }] },
  });
});

test('what others have changed since the opening stays', async () => {
  const subCategories = [{ categoryId: 122, isSearchable: true }];
  const category = { categoryId: 120, isSearchable: false };
  await save({ ...MANUAL, subCategories, category }, draftOf([121]));
  expect(Object.keys(sent)).toEqual(['updateGeographies']);
});

test('the rates shown: the category has its own, and agreed ones win', () => {
  const rateBidsByCategoryId = { 122: { ...RATES, call: 30 } };
  const campaign = testCampaign({ biddingStrategy: { rateBidsByCategoryId } });
  const rows = getPricesList(draftOf([122, 123, 121]), prices, campaign);
  expect(rows.map(row => [row.name, estimateCostPerLead(row)])).toEqual([
    ['Heating engineer', 6.5],
    ['Type 122', 12],
    ['Type 121', 7],
  ]);
});
