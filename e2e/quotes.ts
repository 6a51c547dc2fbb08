import type { Page } from '@playwright/test';
import type { Fields } from '../local/firestore/values';
import { minutesAgo } from './leads';
import { expect, type Member, setRemoteConfig, signIn } from './member';

export const quotePath = (member: Member, quoteId: string) =>
  `companies/${member.companyId}/quotes/${quoteId}`;

/** A draft over £24 for Zoë, written 20 minutes ago and still without a PDF. */
export const addQuote = (member: Member, quoteId: string, fields: Fields = {}) =>
  member.write(quotePath(member, quoteId), {
    quoteId,
    title: `Job ${quoteId}`,
    referenceNumber: 'R-1',
    status: 'DRAFT',
    converted: false,
    createdDate: minutesAgo(20),
    lastUpdatedAt: minutesAgo(20),
    homeownerDetails: {
      name: 'Zoë Łuczak',
      address: '1 High Street',
      city: 'Bath',
      postcode: 'BA1 1AA',
      emailAddress: 'zoe@homeowners.example',
    },
    lineItems: [
      {
        id: 'line',
        title: 'Tiles',
        type: 'MATERIAL',
        pricePerUnit: 10,
        numberOfUnits: 2,
        vatRate: 20,
        subtotalAmount: 20,
        vatAmount: 4,
        totalAmount: 24,
      },
    ],
    subtotalAmount: 20,
    vatAmount: 4,
    totalAmount: 24,
    vatRegistrationNumber: '123456789',
    ...fields,
  });

/** Signs in with quotes switched on, on a device that has seen their guide. */
export async function signInForQuotes(page: Page, member: Member) {
  await setRemoteConfig(page, { enable_quotes_and_invoices_v2: 'true' });
  await page.addInitScript(() => localStorage.setItem('quotesAndInvoicesGuideViewed', 'true'));
  await signIn(page, member);
  await expect(page.getByTestId('jobs')).toBeVisible();
}
