import { format } from 'date-fns/format';
import { z } from 'zod';
import { config } from '@/config';
import { createApiClient } from './createApiClient';
import { parseData } from './parseData';

/** What one lead of each channel costs, in pounds. */
const PriceItem = z.object({
  categoryId: z.number(),
  /** Null for the main category itself. */
  subCategoryId: z.number().nullable(),
  call: z.number(),
  click: z.number(),
  directory: z.number(),
  message: z.number(),
  requestAQuote: z.number(),
  averageRate: z.number().nullable(),
});
export type PriceItem = z.infer<typeof PriceItem>;

const PricesResponseSchema = z.object({
  items: z.array(PriceItem),
  skip: z.number(),
  top: z.number(),
  count: z.number(),
});

interface PricesQuery {
  top?: number;
  skip?: number;
  categoryId?: number;
  subCategoryId?: number;
  effectiveOn?: Date;
}

/** Lead prices are public: its requests bear no token. */
class PricingApi {
  client = createApiClient({ baseUrl: config.pricingBaseUrl });

  async getPrices({ top, skip, categoryId, subCategoryId, effectiveOn }: PricesQuery) {
    const day = effectiveOn && format(effectiveOn, 'yyyy-MM-dd');
    const response = await this.client.get('/v1/prices', {
      params: { query: { top, skip, categoryId, subCategoryId, effectiveOn: day } },
    });
    return parseData(response, PricesResponseSchema);
  }
}

export const pricingApi = new PricingApi();
