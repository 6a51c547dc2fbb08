import type { BudgetPlan } from './budget';
import type { NamedSubCategory } from './typesOfWork';
import { areWorkAreasEqual, type PostcodeAreaLookup, type WorkAreaReducerState } from './workAreas';

/** What the member has chosen in the wizard. */
export interface Selection {
  selectedCategoryId?: number;
  selectedCategoryName: string;
  selectedSubCategoriesIds: number[];
  /** Whether the member is also found in searches for the main category itself. */
  isPrimaryCategorySearchable: boolean;
  selectedWorkAreas: WorkAreaReducerState;
}

/**
 * All that a wizard has sent. An answer can be lost, so any of it may be stored, failure or not. Only
 * this is ever undone: what others have changed meanwhile stays.
 */
export type Sent = {
  selection?: Selection;
  budget?: number;
  /** The budgets as they were before this one. */
  agreed?: BudgetPlan;
}[];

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

export const hasSelectionChanged = (opening: Selection, now: Selection) =>
  opening.selectedCategoryId !== now.selectedCategoryId ||
  opening.isPrimaryCategorySearchable !== now.isPrimaryCategorySearchable ||
  opening.selectedSubCategoriesIds.join() !== now.selectedSubCategoriesIds.join() ||
  !areWorkAreasEqual(opening.selectedWorkAreas, now.selectedWorkAreas);

/** Whether nothing else than this can be stored. */
export const isAllAsSent = (sent: Sent, selection: Selection, budget?: number) =>
  sent.every(
    part =>
      (!part.selection || !hasSelectionChanged(part.selection, selection)) &&
      (part.budget === undefined || part.budget === budget),
  );

/** What a save has to send: where the selection differs from any that may be stored. */
export function getChanges(selection: Selection, opening: Selection, sent: Sent) {
  const earlier = [opening, ...sent.flatMap(part => part.selection ?? [])];
  const earlierTypes = earlier.map(({ selectedSubCategoriesIds }) => selectedSubCategoriesIds);
  const types = selection.selectedSubCategoriesIds;
  return {
    addedSubCats: types.filter(id => earlierTypes.some(ids => !ids.includes(id))),
    removedSubCats: [...new Set(earlierTypes.flat())].filter(id => !types.includes(id)),
    didCategorySelectedChange: earlier.some(
      ({ selectedCategoryId, isPrimaryCategorySearchable }) =>
        selectedCategoryId !== selection.selectedCategoryId ||
        isPrimaryCategorySearchable !== selection.isPrimaryCategorySearchable,
    ),
  };
}
