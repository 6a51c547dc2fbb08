/*
 * Writes past invoices for two members, one for each month back from the current one. AMOUNTS sets
 * how many there are and how much each is, and `billingInvoice` fills in the rest.
 */
import { addDays, startOfMonth, subMonths } from 'date-fns';
import { PROJECTS } from '../addresses';
import type { Local } from '../local';

/** Each member's monthly amounts, the latest first. */
const AMOUNTS = {
  'sam@hartleyplumbing.example': [...Array(8).fill(119.94), ...Array(4).fill(107.94)],
  'marcus@bellroofing.example': [612.6, 748.2, 455.4],
};

/** A paid invoice as the billing service lists it. */
export const billingInvoice = (id: string, invoiceDate: Date, amount: number) => ({
  id,
  accountId: 'account-1',
  accountNumber: 'A00000001',
  accountName: 'A member',
  invoiceDate,
  invoiceNumber: `INV${invoiceDate.getFullYear()}${String(invoiceDate.getMonth() + 1).padStart(2, '0')}`,
  dueDate: addDays(invoiceDate, 14),
  invoiceTargetDate: invoiceDate,
  amount,
  balance: 0,
  creditBalancedAdjustmentAmount: 0,
  status: 'Posted',
  reversed: false,
  body: `/v1/files/${id}`,
  invoiceItems: '',
  invoiceFiles: '',
});

/**
 * The accounts must be planted before this runs, as the lookup by email is taken to succeed and
 * the name comes from the company's record.
 */
export function plantBilling({ accounts, store }: Local) {
  for (const [email, amounts] of Object.entries(AMOUNTS)) {
    const { companyId } = accounts.byEmail(email)!;
    amounts.forEach((amount, age) => {
      // The oldest invoice gets number 1: of twelve amounts, age 0 becomes "invoice-12" and age 11
      // "invoice-1".
      const id = `invoice-${amounts.length - age}`;
      // The member's own account fields come after the spread, so that they replace the general
      // ones.
      store.write(PROJECTS.main, `companies/${companyId}/billing/${id}`, {
        ...billingInvoice(id, startOfMonth(subMonths(new Date(), age)), amount),
        accountId: `account-${companyId}`,
        accountNumber: `A00${companyId}`,
        accountName: store.read(PROJECTS.main, `company/${companyId}`)?.name,
      });
    });
  }
}
