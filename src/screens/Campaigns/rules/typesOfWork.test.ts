/*
 * Checks the types-of-work rules against one small category. Its own entry, 120, is primary and so
 * is no type of work; 121 and 122 are, and 999 is a number the category lacks.
 */
import type { SubCategory } from '@/schemas';
import {
  areAllTypesSelected,
  subCategoriesReducer,
  transformCategoryIdsToAccreditations,
} from './typesOfWork';

const entry = (webCatId: number, ...needs: string[]): SubCategory => ({
  webCatId,
  name: '',
  primary: webCatId === 120,
  accreditationsNeeded: needs.map((name, id) => ({ id, name, deleted: name === 'Withdrawn' })),
});
const subCategories = [entry(120, 'Oil'), entry(121, 'Gas', 'Withdrawn'), entry(122, 'Gas', '')];

test('a type that has left the library stands in for no other, and stays', () => {
  expect(areAllTypesSelected(subCategories, [999, 122])).toBe(false);
  const all = subCategoriesReducer([999, 122], { type: 'SELECT_ALL_SUBCATEGORIES', subCategories });
  // The category's types come first, in its own order, then what else was selected.
  expect(all).toEqual([121, 122, 999]);
  expect(areAllTypesSelected(subCategories, all)).toBe(true);
});

test('each accreditation that still exists is named once', () => {
  expect(transformCategoryIdsToAccreditations(subCategories, [122, 999, 121, 120])).toEqual([
    'Gas',
    'Oil',
  ]);
});
