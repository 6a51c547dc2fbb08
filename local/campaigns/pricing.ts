/*
 * Answers price queries from the category library. Each request lists the stored categories anew,
 * makes one price entry per sub-category entry, then filters by the ids in the query and cuts out
 * the page asked for. The prices are computed from the ids alone, so nothing about them is stored.
 */
import { PROJECTS } from '../addresses';
import type { Service } from '../http';
import type { Local } from '../local';

const DEFAULT_PAGE_SIZE = 100;

/**
 * The result is still in pounds, rounded to whole pence: 1.234 becomes 1.23.
 */
const toPence = (pounds: number) => Math.round(pounds * 100) / 100;

/** Made up from the ids, so that every trade and type of work has steady prices of its own. */
function pricesOf(categoryId: number, subCategoryId: number | null) {
  // Category 10 alone costs 10 + 3 = 13 a call. Its type of work 12 adds (12 - 10) * 1.5 and costs
  // 16, hence 12.8 a message.
  const call = 10 + (categoryId % 7) + ((subCategoryId ?? categoryId) - categoryId) * 1.5;
  return {
    categoryId,
    subCategoryId,
    call,
    message: toPence(call * 0.8),
    requestAQuote: toPence(call * 0.9),
    click: toPence(call * 0.3),
    directory: toPence(call * 0.5),
    averageRate: subCategoryId === null ? toPence(call * 0.85) : null,
  };
}

/** The lead prices of everything in the category library. Anybody may ask. */
export const createPricing = ({ store }: Local): Service => ({
  name: 'pricing',
  path: '/pricing',
  routes: [
    [
      'GET',
      '/v1/prices',
      ({ url: { searchParams } }) => {
        const numberOf = (name: string) =>
          searchParams.has(name) ? Number(searchParams.get(name)) : undefined;
        // A filter that is absent compares the id with itself and lets it pass, null included.
        const matches = (name: string, id: number | null) => (numberOf(name) ?? id) === id;
        const skip = numberOf('skip') ?? 0;
        const top = numberOf('top') ?? DEFAULT_PAGE_SIZE;

        const items = store
          .list(PROJECTS.main, 'categories')
          .flatMap(({ id, fields }) =>
            ((fields.subCategories ?? []) as { webCatId: number; primary: boolean }[]).map(entry =>
              pricesOf(Number(id), entry.primary ? null : entry.webCatId),
            ),
          )
          .filter(
            item =>
              matches('categoryId', item.categoryId) &&
              matches('subCategoryId', item.subCategoryId),
          );
        // The count covers all matches, not just this page, so that a caller can tell whether more
        // follow.
        return { items: items.slice(skip, skip + top), skip, top, count: items.length };
      },
    ],
  ],
});
