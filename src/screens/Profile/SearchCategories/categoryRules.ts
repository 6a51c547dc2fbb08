/*
 * Holds the rules for search categories as pure functions, with today's date passed in.
 * mapTraderCategories joins product documents, the company's switches and its accreditations into
 * what the screen shows. applyCategoryChanges works out the list after some switches, and
 * emptiesProduct tells whether such a result must be refused.
 */
import { parseISO } from 'date-fns/parseISO';
import { removeTimeFromDate } from '@/components';
import type { Category, CompanyV2, SubCategory } from '@/schemas';

export type CompanyCategories = NonNullable<CompanyV2['categories']>;
/** By product id. */
export type CategoryDocuments = Record<string, Pick<Category, 'name' | 'subCategories'>>;

export interface HeldAccreditation {
  accreditationTypeId: number;
  accreditationStatusCode: string;
  expiryDate?: string | null;
}

export interface SearchSubCategory extends SubCategory {
  isActive: boolean;
  /** An expired one counts as held. */
  hasAccreditation: boolean;
  hasAnExpiredAccreditation: boolean;
}

export interface SearchProduct {
  name: string;
  subCategories: Record<string, SearchSubCategory>;
  /**
   * Counts listed subcategories, so one that is active with an expired accreditation is left out.
   */
  subCategoryActiveCount: number;
}

/** By product id. Its keys, being numbers, come in ascending order; so do those of the subcategories. */
export type SearchCategoryMap = Record<string, SearchProduct>;

export interface CategoryChange {
  subCategoryId: string;
  isActiveChanged: boolean;
}

/** Whether homeowners find the business under the subcategory. */
export const isListed = (subCategory: SearchSubCategory) =>
  subCategory.isActive && !subCategory.hasAnExpiredAccreditation;

/**
 * Compares whole days: an accreditation is still valid on its expiry date and expired the day
 * after. Without a date, only the status decides.
 */
function isExpired({ accreditationStatusCode, expiryDate }: HeldAccreditation, now: Date) {
  if (accreditationStatusCode === 'Expired') return true;
  if (!expiryDate) return false;
  return removeTimeFromDate(parseISO(expiryDate)) < removeTimeFromDate(now);
}

function toSearchSubCategory(
  subCategory: SubCategory,
  switchedOn: number[],
  accreditations: HeldAccreditation[],
  now: Date,
): SearchSubCategory {
  const needed = subCategory.accreditationsNeeded;
  // Takes the first accreditation of each needed type, so an approved one behind a rejected one of
  // the same type has no effect. Types not held add nothing, as flatMap drops the empty array.
  const held = needed.flatMap(
    ({ id }) => accreditations.find(one => one.accreditationTypeId === id) ?? [],
  );
  const hasAnExpiredAccreditation = held.some(one => isExpired(one, now));
  // One approved type is enough, even if several are named. An expired one counts as held whatever
  // the others are, which keeps the subcategory active but unlisted.
  const hasAccreditation =
    needed.length === 0 ||
    hasAnExpiredAccreditation ||
    held.some(one => one.accreditationStatusCode === 'Approved');
  // A stored switch without its accreditation shows as off.
  const isActive = hasAccreditation && switchedOn.includes(subCategory.webCatId);
  return { ...subCategory, isActive, hasAccreditation, hasAnExpiredAccreditation };
}

export function mapTraderCategories(
  documents: CategoryDocuments,
  { primary, subCategories: switchedOn }: CompanyCategories,
  accreditations: HeldAccreditation[],
  now: Date,
): SearchCategoryMap {
  const products: SearchCategoryMap = {};
  for (const { webCatId } of primary) {
    const category = documents[webCatId];
    // The product's document could not be loaded, so it is left out. A product repeated in primary
    // just overwrites its own equal entry.
    if (!category) continue;
    const list = category.subCategories.map(one =>
      toSearchSubCategory(one, switchedOn, accreditations, now),
    );
    products[webCatId] = {
      name: category.name,
      subCategories: Object.fromEntries(list.map(one => [one.webCatId, one])),
      subCategoryActiveCount: list.filter(isListed).length,
    };
  }
  return products;
}

/** Whether a product that was listed under some subcategory no longer is under any. */
export const emptiesProduct = (documents: CategoryDocuments, before: number[], after: number[]) =>
  Object.values(documents).some(({ subCategories }) => {
    // Goes by the switches alone, not by accreditations. For a product with 11 and 12, going from
    // [11] to [12] is fine and from [11] to [] is not; from [] to [] empties nothing.
    const isOnIn = (switchedOn: number[]) =>
      subCategories.some(({ webCatId }) => switchedOn.includes(webCatId));
    return isOnIn(before) && !isOnIn(after);
  });

/** The list of subcategories that are on after the changes. The last switch of an id wins. */
export function applyCategoryChanges(switchedOn: number[], changes: CategoryChange[]): number[] {
  const ids = new Set(switchedOn);
  // A later entry with the same key replaces the earlier one in a Map.
  const lastSwitches = new Map(changes.map(one => [Number(one.subCategoryId), one]));
  // Switching off an id that isn't there does nothing. An id of 0 or NaN is never added.
  for (const [id, { isActiveChanged }] of lastSwitches) {
    if (!isActiveChanged) ids.delete(id);
    else if (id) ids.add(id);
  }
  return [...ids];
}
