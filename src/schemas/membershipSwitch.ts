import { z } from 'zod';
import { MembershipProductSizes } from './company';
import { safeNativeEnum, timestampToDate } from './fieldRules';

enum SubscriptionPauseReason {
  NotGettingValue = 'NOT_GETTING_VALUE',
  TooBusy = 'TOO_BUSY',
  Holiday = 'HOLIDAY',
  Medical = 'MEDICAL',
  CeasedTrading = 'CEASED_TRADING',
  FinancialSituation = 'FINANCIAL_SITUATION',
  FullTimeEmployment = 'FULL_TIME_EMPLOYMENT',
}

enum SubscriptionPausePeriod {
  OneMonth = 'ONE_MONTH',
  TwoMonths = 'TWO_MONTHS',
  TwoPlusMonths = 'TWO_PLUS_MONTHS',
}

/** The member's latest request to change plan. */
export const MembershipSwitchSchema = z.object({
  action: z.string(),
  from: safeNativeEnum(MembershipProductSizes),
  requestedAt: timestampToDate,
  to: safeNativeEnum(MembershipProductSizes),
  tradeId: z.number(),
  reason: safeNativeEnum(SubscriptionPauseReason),
  period: safeNativeEnum(SubscriptionPausePeriod),
});
export type MembershipSwitch = z.infer<typeof MembershipSwitchSchema>;
