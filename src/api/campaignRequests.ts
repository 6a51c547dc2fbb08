import { z } from 'zod';

// The service spells its values in upper camel case; the documents that it stores don't.

export enum CampaignAcceptedMembershipApiEnum {
  Ppl = 'Ppl',
  Orvl = 'Orvl',
}

export enum BiddingStrategyApiEnum {
  FullyAutomatic = 'FullyAutomatic',
  SemiAutomatic = 'SemiAutomatic',
  Manual = 'Manual',
}

export enum GeographyTypeApiEnum {
  PostcodeDistrict = 'PostcodeDistrict',
  PostcodeArea = 'PostcodeArea',
}

export enum UPDATE_API_TYPE {
  ADD = 'Add',
  REPLACE = 'Replace',
  REMOVE = 'Remove',
}

const id = z.int().positive();
const price = z.number().positive();

const CategoryApiSchema = z.object({ categoryId: id, isSearchable: z.boolean() });
const SubCategoryArrayApiSchema = z.array(z.object({ categoryId: id, parentCategoryId: id }));

const RateBidApiSchema = z.object({
  call: price,
  click: price,
  directory: price,
  message: price,
  requestAQuote: price,
  categoryId: id,
  subCategoryId: id,
});
export type RateBidRequest = z.infer<typeof RateBidApiSchema>;

const GeographyApiSchema = z.object({ type: z.enum(GeographyTypeApiEnum), value: z.string() });
export type GeographyRequest = z.infer<typeof GeographyApiSchema>;

const UpdateCategoryApiSchema = z.object({
  categoryId: z.number(),
  parentCategoryId: z.number().optional(),
  /** Counts only for a main category. */
  isSearchable: z.boolean().optional(),
});

export const CreateCampaignApiSchema = z.object({
  type: z.enum(CampaignAcceptedMembershipApiEnum),
  biddingStrategyType: z.enum(BiddingStrategyApiEnum),
  category: CategoryApiSchema,
  subCategories: SubCategoryArrayApiSchema,
  /** In pounds; 0 marks a request that staff still have to look at. */
  maxBudget: z.number().nonnegative(),
  /** "yyyy-MM-01". */
  budgetPeriod: z.string(),
  geographies: z.array(GeographyApiSchema),
  isActive: z.boolean(),
  rateBids: z.array(RateBidApiSchema).optional(),
});

/** The first day on which the campaign runs again. Without a date it resumes at once. */
export const UpdateAvailabilityApiSchema = z.object({ pausedUntil: z.string().optional() });

/** False removes the campaign. */
export const UpdateStatusApiSchema = z.object({ isActive: z.boolean() });

export const UpdateSubcategoriesApiSchema = z.object({
  category: UpdateCategoryApiSchema,
  subCategories: z.array(UpdateCategoryApiSchema),
  updateType: z.enum(UPDATE_API_TYPE),
});

export const UpdateParentCategoryApiSchema = z.object({ category: UpdateCategoryApiSchema });

export const UpdateBudgetApiSchema = z.object({
  maxBudget: z.number(),
  budgetPeriod: z.string(),
  /** When false, the new maximum holds from this period on. */
  isOneTimeTopUp: z.boolean().optional(),
});

export const UpdateGeographiesApiSchema = z.object({ geographies: z.array(GeographyApiSchema) });

export const CustomTokenResponseApiSchema = z.string();
