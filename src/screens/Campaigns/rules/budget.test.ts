import {
  type BudgetPlan,
  calculateMaxBudgetACampaignCanBeSetTo,
  daysLeftOfThisMonth,
  getBudgetOffer,
  getBudgetPlan,
  getBudgetsToRestore,
  getBudgetUpdates,
  getStartBudget,
  sumCurrentBudgets,
} from './budget';
import { campaignStatusContent, getStatusFromCampaignData } from './status';
import { type TestCampaign, testCampaign } from './testCampaign';

const LAST_YEAR = new Date(2023, 11, 1);

beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 11, 17, 16) }));
afterEach(() => jest.useRealTimers());

test.each<[TestCampaign, keyof typeof campaignStatusContent]>([
  [{ spent: 79.4 }, 'live'],
  [{ spent: 79.5 }, 'nearBudgetLimit'],
  [{ spent: 99.5 }, 'budgetUsed'],
  [{ spent: 150 }, 'budgetUsed'],
  [{ spent: 150, period: LAST_YEAR }, 'live'],
  [{ spent: 10, budget: 0 }, 'live'],
  [{ spent: 150, pausedUntil: new Date(2024, 11, 18) }, 'paused'],
  [{ pausedUntil: new Date(2024, 11, 17, 16) }, 'live'],
  [{ isActive: false, period: LAST_YEAR }, 'deactivated'],
  [{ isActive: null, budget: 0 }, 'pending'],
])('the status of %j is %s', (fields, status) => {
  expect(getStatusFromCampaignData(testCampaign(fields))).toBe(campaignStatusContent[status]);
});

test.each([
  ['2024-12-17T16:00', 13],
  ['2024-12-30T00:00', 1],
  ['2024-12-30T10:00', 0],
  ['2024-12-31T23:00', 0],
])('at %s the budget resets in %i days', (now, days) => {
  expect(daysLeftOfThisMonth(new Date(now))).toBe(days);
});

test('the totals count this month of every campaign, removed ones too', () => {
  const campaigns = [{ spent: 40 }, { isActive: false, spent: 5 }, { period: LAST_YEAR, spent: 9 }];
  expect(sumCurrentBudgets(campaigns.map(testCampaign))).toEqual({
    totalBalance: 45,
    totalSetBudget: 200,
  });
});

test('the month of a budget is the one that it is stored under', () => {
  // As a device west of London reads the first moment of a month there.
  const budgetsAndBalances = {
    '2024-12-01': { maxBudget: 200, balance: 0, period: new Date(2024, 10, 30, 19) },
    '2025-01-01': { maxBudget: 400, balance: 0, period: new Date(2024, 11, 31, 19) },
  };
  expect(getBudgetPlan(testCampaign({ budgetsAndBalances }))).toEqual({ now: 200, later: 400 });
});

test.each([
  [300, 100, 500, 300],
  [300, undefined, 200, -100],
  [300, 100, null, 0],
])('with %p set, %p of it its own, a credit of %p leaves %p', (set, own, credit, ceiling) => {
  expect(calculateMaxBudgetACampaignCanBeSetTo(set, own, credit)).toBe(ceiling);
});

test.each([
  [{ remainingCredit: 500 }, { confirmed: { budget: 280, isKept: false }, canConfirm: true }],
  [{ remainingCredit: 61 }, { confirmed: { budget: 60 }, canConfirm: true }],
  [{ remainingCredit: 59.5 }, { canChoose: false, canConfirm: false }],
  [{ remainingCredit: 500, agreedBudget: 200 }, { confirmed: { budget: 200, isKept: true } }],
  [{ remainingCredit: 120.5, chosenBudget: 400 }, { confirmed: { budget: 120 } }],
  [{ remainingCredit: 120, startBudget: 280 }, { confirmed: { budget: 120 } }],
  [{ remainingCredit: 500, startBudget: 45 }, { confirmed: { budget: 60 } }],
  [{ remainingCredit: 40, chosenBudget: 400 }, { canConfirm: false }],
  [
    { remainingCredit: 40, agreedBudget: 100, chosenBudget: 400 },
    { confirmed: { budget: 100, isKept: true }, canChoose: false, canConfirm: true },
  ],
])('%j is offered %j', (question, offer) => {
  const startBudget = getStartBudget(question.remainingCredit);
  expect(getBudgetOffer({ startBudget, ...question })).toMatchObject(offer);
});

const inWords = (updates: ReturnType<typeof getBudgetUpdates>) =>
  updates.map(({ maxBudget, from }) => `${maxBudget} from ${from.getMonth() + 1}`).join(', ');

// This month is December 2024, and its agreed budget is 200.
test.each<[string, Partial<Parameters<typeof getBudgetUpdates>[0]>, string]>([
  ['kept', { budget: 200, isKept: true }, '200 from 12'],
  ['raised', { budget: 250 }, '250 from 12'],
  ['lowered', { budget: 150 }, '150 from 1'],
  ['kept with a lower one to come', { isKept: true, agreed: { now: 200, later: 150 } }, ''],
  ['lowered once more', { budget: 150, sent: [120] }, '150 from 1'],
  ['back after a raise that was sent', { budget: 200, sent: [250] }, '200 from 12'],
  ['lowered after a raise that was sent', { budget: 150, sent: [250] }, '200 from 12, 150 from 1'],
  [
    'as it was, lower one to come included, after another was sent',
    { isKept: true, sent: [250], agreed: { now: 200, later: 150 } },
    '200 from 12, 150 from 1',
  ],
])('a budget %s', (_, change, updates) => {
  const agreed = { now: 200 };
  expect(
    inWords(getBudgetUpdates({ budget: 200, isKept: false, agreed, sent: [], ...change })),
  ).toBe(updates);
});

test.each<[string, BudgetPlan, BudgetPlan, string]>([
  ['a raise', { now: 500 }, { now: 200 }, '200 from 12'],
  ['a raise that may still arrive', { now: 200 }, { now: 200 }, '200 from 12'],
  [
    'a raise over a lower one to come',
    { now: 500 },
    { now: 200, later: 150 },
    '200 from 12, 150 from 1',
  ],
  ['nothing that others have set since', { now: 300 }, { now: 200 }, ''],
  ['nothing that others have set for later', { now: 500, later: 300 }, { now: 200 }, ''],
])('giving up after sending 500 takes back %s', (_, stored, agreed, updates) => {
  expect(inWords(getBudgetsToRestore(stored, agreed, [500]))).toBe(updates);
});
