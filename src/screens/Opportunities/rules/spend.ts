/*
 * Sums up a month's leads as rows of confirmed and pending spend, and names the month.
 */
import { format } from 'date-fns/format';
import type { JBLead } from '@/schemas';
import { LEADS_SPEND } from '../texts';

export interface SpendRow {
  header: string;
  subHeader: string;
  amount: number;
  leadCount: number;
}

function rowOf(header: string, subHeader: string, leads: JBLead[]): SpendRow {
  const sum = leads.reduce((total, { price = 0 }) => total + price, 0);
  // To the penny: the sum of fractions may miss a whole pound by a hair.
  return { header, subHeader, amount: Math.round(sum * 100) / 100, leadCount: leads.length };
}

/**
 * Rows drop out by their number of leads, not by amount, so leads that cost nothing still show.
 * Pending leads are ignored for any month but the current one.
 */
export const spendRows = (confirmed: JBLead[], pending: JBLead[], isCurrentMonth: boolean) =>
  [
    rowOf(LEADS_SPEND.CONFIRMED_SPEND, LEADS_SPEND.CONTACT_DETAILS_RECEIVED, confirmed),
    rowOf(
      LEADS_SPEND.PENDING_SPEND,
      LEADS_SPEND.AWAITING_CONTACT_DETAILS,
      isCurrentMonth ? pending : [],
    ),
  ].filter(({ leadCount }) => leadCount > 0);

/**
 * Compares years only, so a date in a later year gets no year either.
 */
export const monthLabel = (date: Date, now: Date) =>
  format(date, date.getFullYear() < now.getFullYear() ? 'MMMM yyyy' : 'MMMM');
