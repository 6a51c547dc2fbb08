import { parseISO } from 'date-fns/parseISO';
import { z } from 'zod';
import { config } from '@/config';
import { coerceNullishToOptional } from '@/schemas';
import { getFirebaseAuthToken } from '@/services/firebase';
import type { HttpSettings } from '@/services/http';
import { createApiClient } from './createApiClient';
import { parseData } from './parseData';

const CustomTokenResponseSchema = z.string();

export const ReportReviewBody = z.object({
  message: z.string().optional(),
  type: z.enum(['Harassment', 'Inappropriate', 'UnknownPerson', 'FakeReview', 'Reply', 'Other']),
  companyId: z.number(),
});
export type ReportReview = z.infer<typeof ReportReviewBody>;

/** Arrives as ISO 8601 text or as milliseconds. A day without a time is the same day everywhere. */
const dateTime = z
  .union([z.string().transform(text => parseISO(text)), z.number().transform(ms => new Date(ms))])
  .pipe(z.date());

export const ZuoraInvoiceSchema = z.object({
  id: z.string(),
  accountId: z.string(),
  accountNumber: z.string(),
  accountName: z.string(),
  invoiceDate: dateTime,
  invoiceNumber: z.string(),
  dueDate: dateTime,
  invoiceTargetDate: coerceNullishToOptional(dateTime),
  amount: z.number(),
  balance: z.number(),
  creditBalancedAdjustmentAmount: z.number(),
  status: z.string(),
  reversed: z.boolean(),
  body: z.string().nullable(),
  invoiceItems: z.string(),
  invoiceFiles: z.string(),
});
export type ZuoraInvoice = z.infer<typeof ZuoraInvoiceSchema>;

const ZuoraInvoicesResponseSchema = z.object({
  invoices: coerceNullishToOptional(z.array(ZuoraInvoiceSchema)),
});

/** For what the server makes before it answers. Many servers stop the work when the app hangs up. */
const SLOW_ANSWER = { timeout: 120_000 };

export enum QuotePdfType {
  Invoice = 1,
  Quote = 2,
}

/**
 * The main back end. Its refresh requests only make the server renew a stored document: the app
 * sees the result through its listener on that document.
 */
class TradesApi {
  client = createApiClient({
    baseUrl: config.apiBaseUrl,
    getBearerToken: () => getFirebaseAuthToken(),
  });

  async createCustomToken(identityAccessToken: string, settings?: HttpSettings) {
    const response = await this.client.post(
      '/api/authoriser/createCustomToken',
      { params: { header: { Authorization: `Bearer ${identityAccessToken}` } } },
      settings,
    );
    return parseData(response, CustomTokenResponseSchema);
  }

  requestDashboard(companyId: number) {
    return this.client.get('/api/dashboard/request/{companyId}', {
      params: { path: { companyId } },
    });
  }

  requestAvailability(companyId: number, tradeId: number) {
    return this.client.get('/api/availability/{companyId}/{tradeId}', {
      params: { path: { companyId, tradeId } },
    });
  }

  requestMarketingPreferences() {
    return this.client.get('/api/marketing-preferences', {});
  }

  requestProfileDescription(companyId: number, tradeId: number) {
    return this.client.get('/api/profile-description/{companyId}/{tradeId}', {
      params: { path: { companyId, tradeId } },
    });
  }

  generateQuoteInvoicePDF(companyId: number, quoteId: string, type: QuotePdfType) {
    return this.client.post(
      '/api/quotes-and-invoices/generate-pdf/{companyId}/{quoteId}/{type}',
      { params: { path: { companyId, quoteId, type } } },
      SLOW_ANSWER,
    );
  }

  async reportReview(reviewId: string, report: ReportReview) {
    return this.client.post('/api/reviews/{reviewId}/report', {
      params: { path: { reviewId } },
      body: ReportReviewBody.parse(report),
    });
  }

  requestCompanyCategories(companyId: number) {
    return this.client.get('/api/company-categories/{companyId}', {
      params: { path: { companyId } },
    });
  }

  async getZuoraInvoices(companyId: number) {
    const response = await this.client.get(
      '/api/zuora/request/{companyId}',
      { params: { path: { companyId } } },
      SLOW_ANSWER,
    );
    return parseData(response, ZuoraInvoicesResponseSchema);
  }

  sendCompleteCampaignSetupEmail(
    companyId: number,
    campaignId: string,
    body: { companyName: string; categoryName: string },
  ) {
    return this.client.post(
      '/api/campaign/{companyId}/{campaignId}/send-complete-campaign-setup-email',
      { params: { path: { companyId, campaignId } }, body },
    );
  }

  sendCampaignAccreditationsNeededEmail(
    companyId: number,
    campaignId: string,
    body: { companyName: string; categoryName: string; accreditations: string[] },
  ) {
    return this.client.post(
      '/api/campaign/{companyId}/{campaignId}/send-accreditations-needed-email',
      { params: { path: { companyId, campaignId } }, body },
    );
  }
}

export const tradesApi = new TradesApi();
