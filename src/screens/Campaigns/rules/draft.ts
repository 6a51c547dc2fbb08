import type { CampaignDocument } from '@/schemas';
import { getBudgetPlan } from './budget';
import { getSubCategoryIdsFromCampaign, type NamedSubCategory } from './typesOfWork';
import {
  areWorkAreasEqual,
  codesOf,
  type PostcodeAreaLookup,
  toWorkAreas,
  transformGeographiesDatabaseTypeToWorkAreaReducerState,
  type WorkAreaReducerState,
} from './workAreas';

/** What the member has chosen in the wizard. */
export interface Selection {
  selectedCategoryId?: number;
  selectedCategoryName: string;
  selectedSubCategoriesIds: number[];
  /** Whether the member is also found in searches for the main category itself. */
  isPrimaryCategorySearchable: boolean;
  selectedWorkAreas: WorkAreaReducerState;
}

/** A stored campaign as the wizard is opened with it. */
export interface Opening extends Selection {
  campaignId: string;
  wasActive: boolean;
}

/** A selection with all that the library knows about it: what the last page shows and sends. */
export interface CampaignDraft {
  categoryId: number;
  categoryName: string;
  isPrimaryCategorySearchable: boolean;
  subCategories: NamedSubCategory[];
  selectedWorkAreas: WorkAreaReducerState;
  postcodeAreas: PostcodeAreaLookup;
  accreditations: string[];
}

/** A new campaign as it was asked for. Without a budget it is a request for staff to look at. */
export interface Creation {
  selection: Selection;
  budget: number;
  draft: CampaignDraft;
}

export const hasSelectionChanged = (opening: Selection, now: Selection) =>
  opening.selectedCategoryId !== now.selectedCategoryId ||
  opening.isPrimaryCategorySearchable !== now.isPrimaryCategorySearchable ||
  opening.selectedSubCategoriesIds.join() !== now.selectedSubCategoriesIds.join() ||
  !areWorkAreasEqual(opening.selectedWorkAreas, now.selectedWorkAreas);

export const toSelection = (
  campaign: CampaignDocument,
  postcodeAreas: PostcodeAreaLookup,
  selectedCategoryName = '',
): Selection => ({
  selectedCategoryId: campaign.category.categoryId,
  selectedCategoryName,
  selectedSubCategoriesIds: getSubCategoryIdsFromCampaign(campaign),
  isPrimaryCategorySearchable: campaign.category.isSearchable,
  selectedWorkAreas: transformGeographiesDatabaseTypeToWorkAreaReducerState(
    campaign.geographies ?? [],
    postcodeAreas,
  ),
});

/**
 * Applies the member's changes of a list to the stored one. `earlier` are the list that the wizard was
 * opened with and those it has sent since. An item on which all agree with the choice is untouched.
 */
function mergeList<Item>(stored: Item[], chosen: Item[], earlier: Item[][]) {
  const choice = new Set(chosen);
  const before = earlier.map(items => new Set(items));
  const added = chosen.filter(item => before.some(items => !items.has(item)));
  const removed = [...new Set(earlier.flat())].filter(item => !choice.has(item));

  const merged = new Set([...stored, ...added]);
  for (const item of removed) merged.delete(item);
  return {
    added,
    removed,
    isTouched: added.length + removed.length > 0,
    // The list can't be empty: if others have removed all that the member kept, the choice is sent.
    merged: merged.size ? [...merged] : chosen,
  };
}

/** What a save has to send. `earlier` are the opening selection and those that were sent since. */
export function getChanges(stored: Selection, selection: Selection, earlier: Selection[]) {
  const hasOtherCategory = earlier.some(
    ({ selectedCategoryId }) => selectedCategoryId !== selection.selectedCategoryId,
  );
  const isCategoryTouched =
    hasOtherCategory ||
    earlier.some(
      ({ isPrimaryCategorySearchable }) =>
        isPrimaryCategorySearchable !== selection.isPrimaryCategorySearchable,
    );
  const types = mergeList(
    // The stored types of work belong to the old category.
    hasOtherCategory ? [] : stored.selectedSubCategoriesIds,
    selection.selectedSubCategoriesIds,
    earlier.map(({ selectedSubCategoriesIds }) => selectedSubCategoriesIds),
  );
  const areas = mergeList(
    codesOf(stored.selectedWorkAreas),
    codesOf(selection.selectedWorkAreas),
    earlier.map(({ selectedWorkAreas }) => codesOf(selectedWorkAreas)),
  );
  return {
    isCategoryTouched,
    isPrimaryCategorySearchable: (isCategoryTouched ? selection : stored)
      .isPrimaryCategorySearchable,
    types,
    areas: { ...areas, merged: toWorkAreas(areas.merged) },
  };
}

/** Whether this can be the campaign that was asked for, rather than a colleague's. */
export function isAsAskedFor(
  campaign: CampaignDocument,
  { selection, draft, budget }: Creation,
  now: Date,
) {
  const stored = toSelection(campaign, draft.postcodeAreas);
  const { isCategoryTouched, types, areas } = getChanges(stored, selection, [stored]);
  const { current = 0 } = getBudgetPlan(campaign, now);
  return !isCategoryTouched && !types.isTouched && !areas.isTouched && current === budget;
}
