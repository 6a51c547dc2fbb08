import { z } from 'zod';
import { coerceNullishToDefault, coerceNullishToOptional } from './fieldRules';

const PostcodeDistrict = z.object({
  postcodeDistrict: z.string(),
  postcodeArea: coerceNullishToOptional(z.string()),
  /** Its place within the area. */
  sortOrder: coerceNullishToOptional(z.number()),
});

export const PostcodeArea = z.object({
  postcodeArea: z.string(),
  postcodeAreaName: z.string(),
  region: coerceNullishToOptional(z.string()),
  postcodeDistricts: coerceNullishToDefault(z.array(PostcodeDistrict), []),
});
export type PostcodeArea = z.infer<typeof PostcodeArea>;

export const RegionSchema = z.object({
  region: z.string(),
  regionName: z.string(),
  postcodeAreas: coerceNullishToDefault(z.array(PostcodeArea), []),
});
export type Region = z.infer<typeof RegionSchema>;
