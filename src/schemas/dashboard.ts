import { z } from 'zod';
import { coerceNullishToOptional, timestampToDate } from './fieldRules';

/** The stored texts are the dashboard's own field names. */
export enum TimePeriodsEnum {
  SevenDays = 'sevenDays',
  FourteenDays = 'fourteenDays',
  ThirtyDays = 'thirtyDays',
  NinetyDays = 'ninetyDays',
  ThreeHundredSixtyFiveDays = 'threeHundredSixtyFiveDays',
}

export const ChannelItemSchema = z.object({
  count: z.number(),
  previousCount: z.number(),
  percentage: z.number(),
});
export type ChannelItem = z.infer<typeof ChannelItemSchema>;

/** How homeowners reached the member in one period. */
export const ChannelSchema = z.object({
  currentPeriodStartDate: coerceNullishToOptional(timestampToDate),
  currentPeriodEndDate: coerceNullishToOptional(timestampToDate),
  phoneCall: ChannelItemSchema,
  directMessage: ChannelItemSchema,
  sms: ChannelItemSchema,
  raq: ChannelItemSchema,
  job: ChannelItemSchema,
  profileView: ChannelItemSchema,
  jobOpportunity: ChannelItemSchema,
});
export type Channel = z.infer<typeof ChannelSchema>;

export const DashboardSchema = z.object({
  companyId: z.number(),
  hasDirectories: z.boolean(),
  [TimePeriodsEnum.SevenDays]: ChannelSchema.optional(),
  [TimePeriodsEnum.FourteenDays]: ChannelSchema.optional(),
  [TimePeriodsEnum.ThirtyDays]: ChannelSchema.optional(),
  [TimePeriodsEnum.NinetyDays]: ChannelSchema.optional(),
  [TimePeriodsEnum.ThreeHundredSixtyFiveDays]: ChannelSchema.optional(),
});
export type Dashboard = z.infer<typeof DashboardSchema>;
