import { addDays, format, startOfDay, subDays, subMonths, subSeconds } from 'date-fns';
import { PROJECTS } from '../addresses';
import { budgetOf, type Campaign, campaignPath } from '../campaigns/documents';
import type { FirestoreStore } from '../firestore/store';

interface CampaignSeed extends Partial<Campaign> {
  categoryId: number;
  /** The category's first type of work unless given. */
  types?: number[];
  /** Codes of whole areas and of districts. */
  areas?: string[];
  budget?: number;
  /** The month of the budget's entry. After an earlier month, this one has no entry yet. */
  budgetMonth?: Date;
  spent?: number;
  dateUpdated?: Date;
}

/** A stored campaign of this month: active, unless the seed says otherwise. */
export function campaignDocument({
  categoryId,
  types = [categoryId + 1],
  areas = ['CF10'],
  budget = 100,
  budgetMonth = new Date(),
  spent = 0,
  ...fields
}: CampaignSeed) {
  const now = new Date();
  const period = format(budgetMonth, 'yyyy-MM-01');
  return {
    campaignType: 'PPL',
    isActive: true,
    category: { categoryId, isSearchable: true },
    subCategories: types.map(id => ({ categoryId: id, isSearchable: true })),
    geographies: areas.map(value => ({
      type: /\d/.test(value) ? 'POSTCODE_DISTRICT' : 'POSTCODE_AREA',
      value,
    })),
    budgetsAndBalances: { [period]: budgetOf(period, budget, spent) },
    biddingStrategy: { type: 'FULLY_AUTOMATIC' },
    dateCreated: subDays(now, 90),
    dateUpdated: subSeconds(now, 1),
    ...fields,
  };
}

/** A credit, and a campaign in each section of the list. */
export function plantCampaigns(store: FirestoreStore, companyId: number) {
  const campaigns: Record<string, CampaignSeed> = {
    carpentry: { categoryId: 200, types: [201, 204], areas: ['CF'], budget: 0, isActive: false },
    building: {
      categoryId: 260,
      types: [262, 263],
      areas: ['CF5', 'CF11', 'CF14'],
      budget: 200,
      spent: 64.5,
      pausedUntil: startOfDay(addDays(new Date(), 6)),
    },
    roofing: {
      categoryId: 180,
      types: [181, 182, 184],
      areas: ['CF', 'NP10', 'NP19', 'NP20'],
      budget: 400,
      spent: 342.2,
    },
    // The back end has not entered this month's budget yet.
    bathrooms: { categoryId: 140, budget: 150, budgetMonth: subMonths(new Date(), 1) },
    painting: { categoryId: 220, areas: ['CF5'], budget: 100, spent: 27.9, isActive: false },
  };

  const credit = { maximumCredit: 1200, creditSafeLimit: 1500 };
  store.write(PROJECTS.main, `company/${companyId}`, credit, { merge: true });
  for (const [id, seed] of Object.entries(campaigns)) {
    store.write(PROJECTS.campaigns, campaignPath(companyId, id), campaignDocument(seed));
  }
}
