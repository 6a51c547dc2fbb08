/*
 * Defines how a campaign is stored and how each request changes it. A new campaign is built from
 * the body of its request; afterwards each update takes a body and the stored campaign and returns
 * just the top-level fields to replace. The functions write nothing themselves. Since the caller
 * lays their result over the document without merging deeper, a returned field must be complete,
 * old entries included.
 */
import { addMonths, format, parseISO } from 'date-fns';
import type { Action, Body } from './requests';

type Category = { categoryId: number; isSearchable: boolean };

/** A campaign as the app reads it, without its dates of creation and change. */
export type Campaign = {
  campaignType: string;
  isActive: boolean;
  pausedUntil: Date | null;
  category: Category;
  subCategories: Category[];
  geographies: { type: string; value: string }[];
  /**
   * Keyed by the first day of the month, such as "2025-03-01", so that sorting the keys as text
   * sorts them by date.
   */
  budgetsAndBalances: Record<string, ReturnType<typeof budgetOf>>;
  biddingStrategy: { type: string; rateBidsByCategoryId?: Record<string, object> | null };
};

export const campaignPath = (companyId: number, id: string) =>
  `trades/${companyId}/campaigns/${id}`;

/** "FullyAutomatic" is stored as "FULLY_AUTOMATIC". */
const toUpperSnake = (value: string) => value.replace(/(?<=.)([A-Z])/g, '_$1').toUpperCase();

/** The period is the first moment of its month in London: west of there it lies in the month before. */
export const budgetOf = (period: string, maxBudget: number, balance = 0) => ({
  period: new Date(`${period}T00:00:00Z`),
  maxBudget,
  balance,
});

/**
 * Repeated ids collapse into the first: [3, 5, 3] gives entries for 3 and 5, both searchable.
 */
const typesOfWork = (ids: number[]) =>
  [...new Set(ids)].map(categoryId => ({ categoryId, isSearchable: true }));

const idsOf = (categories: { categoryId: number }[] = []) =>
  categories.map(({ categoryId }) => categoryId);

export type Update = Exclude<Action, 'create'>;

/** The fields that each request replaces. */
export const UPDATES: {
  [Name in Update]: (body: Body<Name>, campaign: Campaign) => Partial<Campaign>;
} = {
  // A body without a date ends the pause.
  updateAvailability: ({ pausedUntil }) => ({
    pausedUntil: pausedUntil ? parseISO(pausedUntil) : null,
  }),

  updateStatus: ({ isActive }) => ({ isActive }),

  updateParentCategory: ({ category: { categoryId, isSearchable = true } }) => ({
    category: { categoryId, isSearchable },
  }),

  updateSubCategories({ subCategories, updateType }, campaign) {
    const [old, named] = [idsOf(campaign.subCategories), idsOf(subCategories)];
    // With 1 and 2 stored and 2 and 3 named, Add gives 1, 2, 3 (the repeat goes in typesOfWork),
    // Replace gives 2, 3 and Remove gives 1.
    const ids = {
      Add: [...old, ...named],
      Replace: named,
      Remove: old.filter(id => !named.includes(id)),
    };
    return { subCategories: typesOfWork(ids[updateType]) };
  },

  updateBudget({ maxBudget, budgetPeriod, isOneTimeTopUp }, campaign) {
    // A copy, so that the campaign passed in stays unchanged.
    const budgets = { ...campaign.budgetsAndBalances };
    const later = Object.keys(budgets).filter(period => period > budgetPeriod);
    // A top-up must not last beyond its month, so the next month first gets the old budget if it
    // has none. Raising "2025-12-01" from 100 to 150 once stores 100 for "2026-01-01" before
    // December becomes 150.
    if (isOneTimeTopUp) {
      const next = format(addMonths(parseISO(budgetPeriod), 1), 'yyyy-MM-01');
      budgets[next] ??= budgetOf(next, budgets[budgetPeriod]?.maxBudget ?? 0);
    }
    // A lasting change also overwrites the later months already stored, but creates none.
    for (const period of isOneTimeTopUp ? [budgetPeriod] : [budgetPeriod, ...later]) {
      // The balance is carried over; a month that is new starts at 0.
      budgets[period] = budgetOf(period, maxBudget, budgets[period]?.balance);
    }
    return { budgetsAndBalances: budgets };
  },

  updateGeographies: ({ geographies }) => ({
    geographies: geographies.map(({ type, value }) => ({ type: toUpperSnake(type), value })),
  }),

  // A bid on a type of work also adds that type to the campaign. Bids for other types stay, and a
  // new bid for the same type replaces the old one with a fresh date.
  updateRateBids: ({ rateBids }, { biddingStrategy, subCategories }) => ({
    subCategories: typesOfWork([
      ...idsOf(subCategories),
      ...rateBids.map(bid => bid.subCategoryId),
    ]),
    biddingStrategy: {
      ...biddingStrategy,
      rateBidsByCategoryId: {
        ...biddingStrategy.rateBidsByCategoryId,
        ...Object.fromEntries(
          rateBids.map(bid => [bid.subCategoryId, { ...bid, dateAgreed: new Date() }]),
        ),
      },
    },
  }),
};

export function newCampaign(body: Body<'create'>): Campaign {
  const { rateBids, budgetPeriod } = body;
  const campaign: Campaign = {
    campaignType: toUpperSnake(body.type),
    isActive: body.isActive,
    pausedUntil: null,
    category: body.category,
    subCategories: typesOfWork(idsOf(body.subCategories)),
    geographies: [],
    budgetsAndBalances: { [budgetPeriod]: budgetOf(budgetPeriod, body.maxBudget) },
    biddingStrategy: { type: toUpperSnake(body.biddingStrategyType) },
  };
  // Reuses the updates, so that places and bids are stored alike at creation and later. Without
  // bids the last spread adds nothing.
  return {
    ...campaign,
    ...UPDATES.updateGeographies(body, campaign),
    ...(rateBids && UPDATES.updateRateBids({ rateBids }, campaign)),
  };
}
