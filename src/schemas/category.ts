import { z } from 'zod';
import { coerceNullishToDefault, coerceNullishToOptional } from './fieldRules';

export const SubCategorySchema = z.object({
  webCatId: z.number(),
  name: z.string(),
  /** This entry stands for the category itself. */
  primary: coerceNullishToDefault(z.boolean(), false),
  accreditationsNeeded: coerceNullishToDefault(
    z.array(
      z.object({
        id: z.number(),
        name: coerceNullishToOptional(z.string()),
        deleted: coerceNullishToDefault(z.boolean(), false),
      }),
    ),
    [],
  ),
});
export type SubCategory = z.infer<typeof SubCategorySchema>;

/** A trade with its types of work. */
export const CategorySchema = z.object({
  /** The category's `webCatId` as text. */
  _documentId: z.string(),
  name: z.string(),
  subCategories: coerceNullishToDefault(z.array(SubCategorySchema), []),
});
export type Category = z.infer<typeof CategorySchema>;
