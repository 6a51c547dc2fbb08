import { config, LEAD_PRICING_FAQ_URL, PROD_WEB_URL } from '@/config';

/** The local services also stand in for the public web sites. */
const localSite = config.localServicesUrl && `${config.localServicesUrl}/website`;

export const getCategoryImageUrl = (categoryId: number) =>
  `${localSite ?? PROD_WEB_URL}/public/category/thumbnail/${categoryId}.jpg`;

export const leadPricingUrl = localSite ? `${localSite}/lead-pricing` : LEAD_PRICING_FAQ_URL;
