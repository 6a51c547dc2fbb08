/*
 * Seeds quotes and drives the quote form for end-to-end tests. `addQuote` writes a quote straight
 * into the member's company, so a test can start from a stored draft instead of typing one.
 * `signInForQuotes` brings the app up to the jobs list, after which the fill helpers find fields
 * by the labels a user sees. Each fill helper returns once its bottom sheet is hidden, so the next
 * step doesn't act on a sheet that is still closing.
 */
import type { Page } from '@playwright/test';
import type { Fields } from '../local/firestore/values';
import { minutesAgo } from './leads';
import { expect, type Member, setRemoteConfig, signIn } from './member';
import { button, doubleTap } from './screen';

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
  // The flag and the guide entry come before the sign-in, because an init script runs only in
  // documents that are loaded after it was added.
  await setRemoteConfig(page, { enable_quotes_and_invoices_v2: 'true' });
  await page.addInitScript(() => localStorage.setItem('quotesAndInvoicesGuideViewed', 'true'));
  await signIn(page, member);
  await expect(page.getByTestId('jobs')).toBeVisible();
}

/**
 * `exact` keeps "Name" from matching a longer label that contains it. With several matches,
 * `last()` takes the one latest in the document instead of failing on the ambiguity.
 */
export const field = (page: Page, name: string) =>
  page.getByRole('textbox', { name, exact: true }).last();
export const customerRow = (page: Page) => page.getByRole('button', { name: /^Customer details/ });
export const saveButton = (page: Page) => page.getByTestId('quote-details-save-button');

export async function fillCustomer(page: Page, values: Record<string, string>) {
  await customerRow(page).click();
  for (const [name, value] of Object.entries(values)) await field(page, name).fill(value);
  await page.getByTestId('customer-bottom-sheet-save-button').click();
  await expect(page.getByTestId('customer-bottom-sheet')).toBeHidden();
}

export const ADDRESS = { Address: '1 High Street', 'Town/City': 'Bath', 'Post code': 'BA1 1AA' };

export async function addTiles(page: Page) {
  await button(page, 'Add item').click();
  await field(page, 'Name').fill('Tiles');
  await field(page, 'Price per unit').fill('10.50');
  await field(page, 'No. of units').fill('2');
  await field(page, 'Discount').fill('1');
  // `exact` keeps "0%" from matching "20%", and the filter drops hidden copies, since a click
  // fails when its locator matches several elements.
  await page.getByText('0%', { exact: true }).filter({ visible: true }).click();
  await page.getByRole('radio', { name: '20%' }).click();
  await doubleTap(page.getByTestId('line-item-bottom-sheet-save-button'));
  await expect(page.getByTestId('line-item-bottom-sheet')).toBeHidden();
}
