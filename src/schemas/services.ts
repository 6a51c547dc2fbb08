import { z } from 'zod';
import { timestampToDate } from './fieldRules';

/** A service that members can offer: an entry of the library and of a company's own list. */
export const ServicesSchema = z.object({
  dateCreated: timestampToDate.nullish(),
  dateModified: timestampToDate.nullish(),
  id: z.string(),
  name: z.string(),
});
export type Service = z.infer<typeof ServicesSchema>;
