/*
 * Checks the stored user, whose fields may all be missing, so an empty document is a valid one.
 * Push settings may also be null, but a null sound inside them is refused.
 */
import { z } from 'zod';
import { readByField, timestampToDate } from './fieldRules';

/**
 * Needs all four answers: leaving out post fails the user instead of counting as a no.
 */
const MarketingChannels = readByField(
  z.object({ email: z.boolean(), phone: z.boolean(), post: z.boolean(), sms: z.boolean() }),
);
export type MarketingChannels = z.infer<typeof MarketingChannels>;

export const UserSchema = z.object({
  /** Written by clients: says whom to notify, and never grants access. */
  companyIds: z.array(z.string()).optional(),
  userId: z.string().optional(),
  pushNotifications: z
    .object({ pushTokens: z.array(z.string()).optional(), sound: z.string().optional() })
    .nullish(),
  contactPreferences: z
    .object({
      marketing: z
        .object({
          fromBrindlewick: MarketingChannels.optional(),
          fromThirdParty: MarketingChannels.optional(),
          lastFetchedAt: timestampToDate.optional(),
        })
        .optional(),
    })
    .optional(),
});
export type User = z.infer<typeof UserSchema>;
