import type { CampaignDocument } from '@/schemas';
import { getSubCategoryIdsFromCampaign, type NamedSubCategory } from './typesOfWork';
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

/**
 * What a save has to send. The stored campaign counts beside the opening values: a save that failed
 * half-way has left changes in it, which the member may have taken back since.
 */
export function getChanges(draft: CampaignDraft, opening: Selection, stored: CampaignDocument) {
  const selected = draft.subCategories.map(({ subCatID }) => subCatID);
  const earlier = [opening.selectedSubCategoriesIds, getSubCategoryIdsFromCampaign(stored)];
  return {
    addedSubCats: selected.filter(id => earlier.some(ids => !ids.includes(id))),
    removedSubCats: [...new Set(earlier.flat())].filter(id => !selected.includes(id)),
    didCategorySelectedChange:
      draft.categoryId !== stored.category.categoryId ||
      draft.isPrimaryCategorySearchable !== opening.isPrimaryCategorySearchable ||
      draft.isPrimaryCategorySearchable !== stored.category.isSearchable,
  };
}
