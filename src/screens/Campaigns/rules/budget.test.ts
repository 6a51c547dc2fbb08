import {
  calculateMaxBudgetACampaignCanBeSetTo,
  daysLeftOfThisMonth,
  getBudgetOffer,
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
  jest.setSystemTime(new Date(now));
  expect(daysLeftOfThisMonth()).toBe(days);
});

test('the totals count this month of every campaign, removed ones too', () => {
  const campaigns = [{ spent: 40 }, { isActive: false, spent: 5 }, { period: LAST_YEAR, spent: 9 }];
  expect(sumCurrentBudgets(campaigns.map(testCampaign))).toEqual({
    totalBalance: 45,
    totalSetBudget: 200,
  });
});

test.each([
  [300, 100, 500, 300],
  [300, undefined, 200, -100],
  [300, 100, null, 0],
])('with %p set, %p of it its own, a credit of %p leaves %p', (set, own, credit, ceiling) => {
  expect(calculateMaxBudgetACampaignCanBeSetTo(set, own, credit)).toBe(ceiling);
});

test.each([
  [{ remainingCredit: 500 }, { budget: 280, canChoose: true, canConfirm: true }],
  [{ remainingCredit: 61 }, { budget: 60, canConfirm: true }],
  [{ remainingCredit: 59.5 }, { canChoose: false, canConfirm: false }],
  [{ remainingCredit: 500, currentBudget: 200 }, { budget: 200 }],
  [{ remainingCredit: 120.5, chosenBudget: 400 }, { budget: 120 }],
  [{ remainingCredit: 40, chosenBudget: 400 }, { canConfirm: false }],
  [
    { remainingCredit: 40, currentBudget: 100, chosenBudget: 400 },
    { budget: 100, canChoose: false, canConfirm: true },
  ],
])('%j is offered %j', (question, offer) => {
  expect(getBudgetOffer(question)).toMatchObject(offer);
});
