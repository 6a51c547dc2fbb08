/*
 * Checks the category rules as pure functions, with a fixed date and no mocks. The first table
 * runs one subcategory through different accreditations up to the summary text; the second applies
 * series of switches to a list.
 */
import { summariseCategories } from '../Hub/summaries';
import { applyCategoryChanges, type HeldAccreditation, mapTraderCategories } from './categoryRules';

const subCategory = (webCatId: number, name: string, needed: number[] = []) => ({
  webCatId,
  name,
  primary: false,
  accreditationsNeeded: needed.map(id => ({ id, name: undefined, deleted: false })),
});
/**
 * Boilers accepts type 7 or 8, while Radiators needs nothing and so is listed in every case.
 */
const documents = {
  1: {
    name: 'Heating',
    subCategories: [subCategory(12, 'Boilers', [7, 8]), subCategory(11, 'Radiators')],
  },
};
/**
 * Product 1 occurs twice and product 2 has no document, so a single product must come out.
 */
const categories = {
  primary: [1, 1, 2].map(webCatId => ({ postcode: 'BW1', webCatId })),
  subCategories: [11, 12],
};
const held = (status: string, expiryDate?: string, type = 7): HeldAccreditation => ({
  accreditationTypeId: type,
  accreditationStatusCode: status,
  expiryDate,
});

/**
 * Evening, so that an accreditation expiring at midnight today shows that only the day counts.
 */
const now = new Date('2024-11-13T18:00:00');

it.each([
  ['none', [], 'lacking'],
  ['a pending one', [held('Pending')], 'lacking'],
  ['an approved one behind a rejected one', [held('Rejected'), held('Approved')], 'lacking'],
  ['one of two types', [held('Approved', undefined, 8)], 'listed'],
  ['one that expires today', [held('Approved', '2024-11-13T00:00:00')], 'listed'],
  ['one that expired yesterday', [held('Pending', '2024-11-12T23:59:00')], 'expired'],
  ['an approved and an expired type', [held('Approved'), held('Expired', undefined, 8)], 'expired'],
])('a subcategory that needs an accreditation, with %s', (_, accreditations, outcome) => {
  const products = mapTraderCategories(documents, categories, accreditations, now);

  expect(Object.keys(products)).toEqual(['1']);
  expect(products[1]?.subCategories[12]).toMatchObject({
    isActive: outcome !== 'lacking',
    hasAccreditation: outcome !== 'lacking',
    hasAnExpiredAccreditation: outcome === 'expired',
  });
  expect(products[1]?.subCategoryActiveCount).toBe(outcome === 'listed' ? 2 : 1);
  expect(summariseCategories(products)).toBe(
    outcome === 'listed' ? 'Radiators, Boilers' : 'Radiators',
  );
});

// The starting list holds 1 twice, and the result must not. "+x" turns into NaN and is skipped.
it.each([
  ['-1 +1', [1, 2]],
  ['+3 -3', [1, 2]],
  ['+3 -1 +2 +x', [2, 3]],
])('applies the switches %s', (switches, list) => {
  const changes = switches
    .split(' ')
    .map(one => ({ subCategoryId: one.slice(1), isActiveChanged: one[0] === '+' }));
  expect(applyCategoryChanges([1, 2, 1], changes)).toEqual(list);
});
