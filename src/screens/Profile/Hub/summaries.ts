import { decodeHTML } from 'entities/decode';
import { counted } from '@/components';
import { isListed, type SearchCategoryMap } from '../SearchCategories/categoryRules';
import { PROFILE_DESCRIPTION_DETAILS } from '../texts';

export function summariseDescription(html?: string) {
  if (!html) return PROFILE_DESCRIPTION_DETAILS.DESCRIPTION;
  return decodeHTML(
    html
      .replace(/<[^>]*>/g, ' ')
      .replaceAll('  ', ' ')
      .trim(),
  );
}

export const summariseCategories = (products: SearchCategoryMap) =>
  Object.values(products)
    .flatMap(product => Object.values(product.subCategories))
    .filter(isListed)
    .map(({ name }) => name)
    .join(', ') || 'None active';

export function summariseWorkRadius(miles?: number) {
  if (!miles) return 'Not set';
  return counted(miles, 'mile');
}
