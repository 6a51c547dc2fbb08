import type { CampaignDocument, Category, SubCategory } from '@/schemas';

/** A category's entries: its own first, then its types of work. */
export const getSubCategories = (categories: Category[], categoryId?: number) =>
  categories.find(({ subCategories: [own] }) => own && own.webCatId === categoryId)
    ?.subCategories ?? [];

export const getCategoryName = (categories: Category[], { category }: CampaignDocument) =>
  categories
    .flatMap(({ subCategories }) => subCategories)
    .find(({ primary, webCatId }) => primary && webCatId === category.categoryId)?.name ?? '';

export const getSubCategoryIdsFromCampaign = ({ subCategories = [] }: CampaignDocument) =>
  subCategories.map(({ categoryId }) => categoryId);

export interface NamedSubCategory {
  subCatID: number;
  name: string;
}

/** A stored type of work that has left the library stays in the campaign, under its number. */
export const nameSubCategories = (entries: SubCategory[], ids: number[]): NamedSubCategory[] =>
  ids.map(id => ({
    subCatID: id,
    name: entries.find(({ webCatId }) => webCatId === id)?.name ?? String(id),
  }));

/** The names of the accreditations that these entries need, each once. */
export function transformCategoryIdsToAccreditations(entries: SubCategory[], ids: number[]) {
  const names = ids
    .flatMap(id => entries.find(({ webCatId }) => webCatId === id)?.accreditationsNeeded ?? [])
    .flatMap(({ name, deleted }) => (name && !deleted ? [name] : []));
  return [...new Set(names)];
}

const typeIdsOf = (entries: SubCategory[]) =>
  entries.filter(({ primary }) => !primary).map(({ webCatId }) => webCatId);

export const areAllTypesSelected = (entries: SubCategory[], selected: number[]) =>
  typeIdsOf(entries).every(id => selected.includes(id));

export type SubCategoriesAction =
  | { type: 'TOGGLE_SUBCATEGORY'; id: number }
  | { type: 'SELECT_ALL_SUBCATEGORIES'; subCategories: SubCategory[] }
  | { type: 'CLEAR_SELECTED_SUBCATEGORIES' };

/** The selected types of work, in the order in which the member picked them. */
export function subCategoriesReducer(selected: number[], action: SubCategoriesAction) {
  switch (action.type) {
    case 'TOGGLE_SUBCATEGORY':
      return selected.includes(action.id)
        ? selected.filter(id => id !== action.id)
        : [...selected, action.id];
    case 'SELECT_ALL_SUBCATEGORIES':
      return areAllTypesSelected(action.subCategories, selected)
        ? selected
        : [...new Set([...typeIdsOf(action.subCategories), ...selected])];
    case 'CLEAR_SELECTED_SUBCATEGORIES':
      return [];
  }
}
