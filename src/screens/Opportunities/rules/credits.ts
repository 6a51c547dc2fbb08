import { addDays } from 'date-fns/addDays';
import { differenceInDays } from 'date-fns/differenceInDays';
import { format } from 'date-fns/format';
import { min } from 'date-fns/min';
import { counted } from '@/components';
import { type JBLead, JBLeadSource, JBLeadStatus, type JBTrade } from '@/schemas';

export function splitCredits(leads: JBLead[]) {
  const credits = leads.filter(({ status }) => status === JBLeadStatus.Open);
  return {
    subscriptionLeads: credits.filter(({ source }) => source !== JBLeadSource.Extra),
    extraLeads: credits.filter(({ source }) => source === JBLeadSource.Extra),
  };
}

export interface Countdown {
  days: string;
  date: string;
}

function countdown(until: Date, shownDate: Date, now: Date): Countdown | undefined {
  const days = differenceInDays(until, now);
  return days > 0 ? { days: counted(days, 'day'), date: format(shownDate, 'd/M/yyyy') } : undefined;
}

/** Subscription credits renew on the day after the period's end. */
export function renewalOf(periodEnd: Date | undefined, now: Date) {
  const renewal = periodEnd && addDays(periodEnd, 1);
  return renewal && countdown(renewal, renewal, now);
}

/** When the first extra credit expires. It can still be used on that day. */
export function endOf(extraLeads: JBLead[], now: Date) {
  const expiries = extraLeads.flatMap(({ expiryDate }) => expiryDate ?? []);
  if (expiries.length === 0) return undefined;
  const earliest = min(expiries);
  return countdown(addDays(earliest, 1), earliest, now);
}

/** What keeps the member from expressing interest, by its name in the analytics. */
export function obstacleOf(trade: JBTrade) {
  if (!trade.canExpressInterestByDefault) return 'upgrade';
  if (!trade.canExpressInterest) return 'check_your_account';
  if (trade.leadsRemaining === 0 && !trade.canViewPrices) return 'no_remaining_leads';
  return undefined;
}
