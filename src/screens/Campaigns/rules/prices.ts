import type { PriceItem, RateBidRequest } from '@/api';
import type { CampaignDocument, RateBid } from '@/schemas';
import type { CampaignDraft } from './draft';

/** The prices of the main category or of one type of work. */
export type PriceRow = (PriceItem | RateBid) & {
  id: number;
  name: string;
  averageRate?: number | null;
};

/** The channels that the member is shown. Directory leads have a price too. */
export const CHANNELS = [
  { name: 'Phone Call', field: 'call' },
  { name: 'Direct Message', field: 'message' },
  { name: 'Request a quote', field: 'requestAQuote' },
  { name: 'Web Click', field: 'click' },
] as const;

/** A row for all that is selected and has a price. Rates agreed for the campaign win. */
export function getPricesList(
  draft: CampaignDraft,
  standardPrices: PriceItem[],
  campaign?: CampaignDocument,
): PriceRow[] {
  const { categoryId, categoryName, isPrimaryCategorySearchable, subCategories } = draft;
  const rowOf = (id: number, name: string, standard?: PriceItem) => {
    const prices = campaign?.biddingStrategy.rateBidsByCategoryId?.[id] ?? standard;
    return prices ? [{ ...prices, id, name }] : [];
  };

  // The items of the types of work carry the main category's id too.
  const ofCategory = standardPrices.filter(item => item.categoryId === categoryId);
  const own = ofCategory.find(item => item.subCategoryId === null) ?? ofCategory[0];

  return [
    ...(isPrimaryCategorySearchable ? rowOf(categoryId, categoryName, own) : []),
    ...subCategories.flatMap(({ subCatID, name }) =>
      rowOf(
        subCatID,
        name,
        standardPrices.find(item => item.subCategoryId === subCatID),
      ),
    ),
  ];
}

export const estimateCostPerLead = (row: PriceRow) =>
  row.averageRate || CHANNELS.reduce((sum, { field }) => sum + row[field], 0) / CHANNELS.length;

/** Leaves out types of work without a price: they can't join the campaign. */
export const toRateBids = (categoryId: number, subCategoryIds: number[], rows: PriceRow[]) =>
  subCategoryIds.flatMap((subCategoryId): RateBidRequest[] => {
    const row = rows.find(({ id }) => id === subCategoryId);
    if (!row) return [];
    const { call, click, directory, message, requestAQuote } = row;
    return [{ categoryId, subCategoryId, call, click, directory, message, requestAQuote }];
  });
