/*
 * Reads a company's campaigns as one paged list that runs through the pending, paused, active and
 * removed sections in turn. Firestore filters narrow each read, a section's own test drops what
 * does not belong, and the page is then filled up from the same section or the next one. The
 * cursor carries both the section and the position in it, and must be handed back unchanged for
 * the next page. A second step adds category names, and a separate unpaged read finds the
 * campaigns whose categories are taken.
 */
import type { CampaignDocument } from '@/schemas';
import { type Cursor, Filter, timestampFromDate } from '@/services/firestore';
import {
  isCampaignInUse,
  isCampaignPaused,
  isCampaignPending,
  isCampaignRemoved,
} from '../rules/status';
import { readCampaigns } from './campaignsProject';
import { fetchCategoriesFromIds } from './library';

/** The sections of the list, which is paged as if they were one. */
enum CampaignFilterType {
  Pending = 'pending',
  Paused = 'paused',
  Active = 'active',
  Removed = 'removed',
}

interface Section {
  filters: (now: Date) => Filter[];
  orderBy: string;
  /** Which of the campaigns that pass the filters belong to the section. */
  belongs: (campaign: CampaignDocument, now: Date) => boolean;
  next?: CampaignFilterType;
}

const whereActive = (isActive: boolean) => Filter.where('isActive', '==', isActive);

const SECTIONS: Record<CampaignFilterType, Section> = {
  pending: {
    // The removed section reads the same inactive campaigns. The belongs tests are what tell the
    // two apart.
    filters: () => [whereActive(false)],
    orderBy: 'dateUpdated',
    belongs: isCampaignPending,
    next: CampaignFilterType.Paused,
  },
  paused: {
    filters: now => [Filter.where('pausedUntil', '>', timestampFromDate(now)), whereActive(true)],
    orderBy: 'pausedUntil',
    belongs: isCampaignPaused,
    next: CampaignFilterType.Active,
  },
  active: {
    filters: () => [whereActive(true)],
    orderBy: 'dateUpdated',
    // The filter lets paused campaigns through as well, since they are active too. They were
    // listed in the section before, so they are dropped here.
    belongs: (campaign, now) => !isCampaignPaused(campaign, now),
    next: CampaignFilterType.Removed,
  },
  removed: {
    filters: () => [whereActive(false)],
    orderBy: 'dateUpdated',
    belongs: isCampaignRemoved,
  },
};

/** Where a page starts. Empty for the first. */
export interface CampaignPageCursor {
  startAfter?: Cursor;
  /**
   * Needed beside startAfter, because a position has meaning just within the filters and order of
   * its own section.
   */
  campaignFilterType?: CampaignFilterType;
}

interface CampaignPage {
  data: CampaignDocument[];
  /** Where the next page starts. */
  end: CampaignPageCursor;
  hasNextPage: boolean;
}

async function fetchCampaignsFromCollection(
  companyId: number,
  limit: number,
  { startAfter, campaignFilterType = CampaignFilterType.Pending }: CampaignPageCursor,
): Promise<CampaignPage> {
  const { filters, orderBy, belongs, next } = SECTIONS[campaignFilterType];
  // One instant serves both the filters and belongs, so they judge a pause by the same time.
  const now = new Date();
  const read = await readCampaigns(companyId, {
    queryFilters: filters(now),
    paginationOptions: { orderBy, limit, startAfter },
  });
  const data = read.data().filter(campaign => !campaign.isDamaged && belongs(campaign, now));
  // An empty read has no cursor. Without the old cursor the section would start over.
  const end = { campaignFilterType, startAfter: read.last ?? startAfter };

  // Adds a further read to what this one kept. It reports a next page whatever the rest found, so
  // a list can end with an empty page.
  const fillUp = async (size: number, from: CampaignPageCursor) => {
    const rest = await fetchCampaignsFromCollection(companyId, size, from);
    return { data: [...data, ...rest.data], end: rest.end, hasNextPage: true };
  };

  if (data.length >= limit) return { data, end, hasNextPage: true };
  // The read was full but some campaigns were dropped, so the section may hold more. With a limit
  // of 4 and 2 kept, 2 more are read after the cursor.
  if (read.size >= limit) return fillUp(limit - data.length, end);
  // The section is used up. The size shrinks by what was read, not by what was kept, so a page may
  // come out shorter than the limit: 10 asked, 4 read and 1 kept leaves 6 for the next section.
  if (next) return fillUp(limit - read.size, { campaignFilterType: next });
  return { data, end, hasNextPage: false };
}

export type ListedCampaign = CampaignDocument & { category: { name?: string } };

export async function fetchCampaigns({
  companyId,
  limit,
  ...cursor
}: { companyId: number; limit: number } & CampaignPageCursor) {
  const page = await fetchCampaignsFromCollection(companyId, limit, cursor);
  const ids = new Set(page.data.map(({ category }) => category.categoryId));
  const categories = await fetchCategoriesFromIds([...ids]);
  // Document ids are strings while campaigns hold numeric category ids, so without Number no name
  // would be found. A category that was not read leaves the name undefined.
  const names = new Map(categories.map(({ _documentId, name }) => [Number(_documentId), name]));

  const data = page.data.map(
    (campaign): ListedCampaign => ({
      ...campaign,
      category: { ...campaign.category, name: names.get(campaign.category.categoryId) },
    }),
  );
  return { ...page, data };
}

/** The active campaigns and the requests that are still pending. */
export async function fetchCampaignsInUse(companyId: number) {
  const active = await readCampaigns(companyId, { queryFilters: [whereActive(true)] });
  const inactive = await readCampaigns(companyId, { queryFilters: [whereActive(false)] });
  // Unlike the paged list, this does not check isDamaged itself.
  return [...active.data(), ...inactive.data()].filter(isCampaignInUse);
}

/**
 * Two campaigns in the same category give its id twice.
 */
export const fetchInUseCategoryIds = async (companyId: number) =>
  (await fetchCampaignsInUse(companyId)).map(({ category }) => category.categoryId);
