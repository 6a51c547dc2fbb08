/*
 * Plants a year of monthly invoices with nothing left to pay, each dated the first of its month
 * and due 14 days later.
 */
import { addDays, startOfMonth, subMonths } from 'date-fns';
import type { Local } from '../../local';
import { putter } from './putter';

export function plantBilling(local: Local) {
  const put = putter(local);
  // Counts back from this month: index 0 is invoice-12 with number INV052188 and index 11 is
  // invoice-1 with INV042145, so ids and numbers both rise with the date.
  for (let index = 0; index < 12; index += 1) {
    const invoiceDate = startOfMonth(subMonths(new Date(), index));
    const id = `invoice-${12 - index}`;
    put(`billing/${id}`, {
      id,
      accountId: 'account-104217',
      accountNumber: 'A00104217',
      accountName: 'Hartley Plumbing & Heating',
      invoiceDate,
      invoiceNumber: `INV0${52188 - index * 913}`,
      dueDate: addDays(invoiceDate, 14),
      invoiceTargetDate: invoiceDate,
      amount: 107.94,
      balance: 0,
      creditBalancedAdjustmentAmount: 0,
      status: 'Posted',
      reversed: false,
      body: `/v1/files/${id}`,
      invoiceItems: '',
      invoiceFiles: '',
    });
  }
}
