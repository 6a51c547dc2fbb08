import { addDays } from 'date-fns/addDays';
import { subMonths } from 'date-fns/subMonths';
import type { CampaignDocument } from '@/schemas';
import { getCollectionWithSchema } from '@/services/firestore';
import { type TestCampaign, testCampaign } from '../rules/testCampaign';
import { type CampaignPageCursor, fetchCampaigns, fetchInUseCategoryIds } from './fetchCampaigns';

jest.mock('@/services/firestore/getCollectionWithSchema');

/**
 * Overrides on the default test campaign. The forgotten kind passes the same isActive filter as
 * pending and removed ones, but is expected in no section.
 */
const KINDS: Record<string, TestCampaign> = {
  pending: { isActive: false, budget: 0 },
  paused: { pausedUntil: addDays(new Date(), 2) },
  active: {},
  removed: { isActive: false },
  forgotten: { isActive: false, dateUpdated: subMonths(new Date(), 1) },
};

/** Stores so many campaigns of each kind, in this order, and gives the sizes that reads ask for. */
function store(counts: Record<string, number>) {
  // The index runs on across the kinds, which keeps ids unique: one pending and two removed give
  // "pending 0", "removed 1" and "removed 2", with categories 1, 2 and 3.
  const campaigns = Object.entries(counts)
    .flatMap(([kind, count]) => Array<string>(count).fill(kind))
    .map((kind, index) =>
      testCampaign({
        ...KINDS[kind],
        _documentId: `${kind} ${index}`,
        category: { categoryId: index + 1, isSearchable: true },
      }),
    );
  const sizes: number[] = [];

  jest.mocked(getCollectionWithSchema).mockImplementation(async (query: any): Promise<any> => {
    const { collection, queryFilters, paginationOptions: { startAfter, limit = 500 } = {} } = query;
    if (collection === 'categories') {
      const ids: string[] = queryFilters[0].value;
      // Makes a test fail if the category lookup stops splitting its ids into groups of ten.
      expect(ids.length).toBeLessThanOrEqual(10);
      return { data: () => ids.map(id => ({ _documentId: id, name: `Trade ${id}` })) };
    }
    // Compares isActive by value. For the other filter, on pausedUntil, the presence of a date is
    // enough, as the paused kind ends two days ahead.
    const matches = (campaign: CampaignDocument) =>
      queryFilters.every(({ field, value }: any) =>
        field === 'isActive' ? campaign.isActive === value : campaign.pausedUntil,
      );
    // Without a cursor indexOf gives -1, so the slice starts at 0. A cursor is the stored campaign
    // object itself, and reading resumes right after it.
    const found = campaigns
      .slice(campaigns.indexOf(startAfter) + 1)
      .filter(matches)
      .slice(0, limit);
    sizes.push(limit);
    return { size: found.length, data: () => found, last: found.at(-1) };
  });
  return sizes;
}

async function readAll(limit: number) {
  const campaigns = [];
  let cursor: CampaignPageCursor = {};
  // The cap turns a cursor that makes no progress into a failed test instead of an endless loop.
  for (let pages = 0; pages < 20; pages++) {
    const page = await fetchCampaigns({ companyId: 7, limit, ...cursor });
    expect(page.data.length).toBeLessThanOrEqual(limit);
    campaigns.push(...page.data);
    if (!page.hasNextPage) return campaigns;
    cursor = page.end;
  }
  throw new Error('The list does not end');
}

test.each<[Record<string, number>, number]>([
  [{}, 10],
  [{ pending: 1, removed: 4 }, 10],
  [{ pending: 12 }, 10],
  [{ removed: 9, forgotten: 11, active: 13, pending: 2, paused: 10 }, 10],
  [{ active: 25 }, 100],
])('%j, %i a page: each once, by section, with its name', async (counts, limit) => {
  store(counts);
  const campaigns = await readAll(limit);

  // The expected order is that of the sections, not of the store, and forgotten campaigns are
  // missing from it.
  expect(campaigns.map(({ _documentId }) => _documentId.split(' ')[0])).toEqual(
    ['pending', 'paused', 'active', 'removed'].flatMap(kind => Array(counts[kind] ?? 0).fill(kind)),
  );
  expect(new Set(campaigns.map(({ _documentId }) => _documentId)).size).toBe(campaigns.length);
  for (const { category } of campaigns) expect(category.name).toBe(`Trade ${category.categoryId}`);
});

test('a next section is read with the size less what was returned, the same one less what was kept', async () => {
  const sizes = store({ pending: 1, removed: 3, paused: 2, active: 9 });
  await fetchCampaigns({ companyId: 7, limit: 10 });
  // The pending read finds 4 inactive campaigns, leaving 10 - 4 = 6. The paused read finds 2,
  // leaving 4. The active read returns 4, but 2 of them are paused, so the same section is read
  // again for 4 - 2 = 2.
  expect(sizes).toEqual([10, 6, 4, 2]);
});

test('a removed campaign frees its category', async () => {
  store({ pending: 1, removed: 1, paused: 1, active: 1 });
  // Categories are numbered 1 pending, 2 removed, 3 paused, 4 active. The active read comes first
  // and gives 3 and 4, then the inactive one gives 1.
  expect(await fetchInUseCategoryIds(7)).toEqual([3, 4, 1]);
});
