import { firebaseClaims } from '../accounts';
import { PROJECTS } from '../addresses';
import { createCustomToken } from '../auth/server';
import { memberByAccessToken, memberByIdToken, memberOfCompany } from '../bearers';
import { HttpError, Reply, type Service } from '../http';
import type { Local } from '../local';
import { makeBillPdf } from './billPdf';
import { buildDashboard } from './dashboard';
import { makePdf } from './quotePdf';

const NO_MARKETING = { email: false, phone: false, post: false, sms: false };

/** The app's main back end. Most requests only make it write documents that the app listens to. */
export function createTradesApi(local: Local): Service {
  const { store } = local;
  const read = (path: string) => store.read(PROJECTS.main, path);
  const merge = (path: string, fields: Record<string, unknown>) =>
    store.write(PROJECTS.main, path, fields, { merge: true });
  const invoicesOf = (companyId: number) =>
    store.list(PROJECTS.main, `companies/${companyId}/billing`).map(({ fields }) => fields);

  return {
    name: 'trades',
    path: '',
    routes: [
      [
        'POST',
        '/api/authoriser/createCustomToken',
        async request => {
          const account = await memberByAccessToken(local, request);
          return createCustomToken(PROJECTS.main, account.uid, firebaseClaims(account));
        },
      ],
      [
        'GET',
        '/api/dashboard/request/:companyId',
        async request => {
          const { companyId } = await memberOfCompany(local, request);
          const path = `companies/${companyId}/dashboard/${companyId}`;
          store.write(PROJECTS.main, path, buildDashboard(store, companyId));
        },
      ],
      [
        'GET',
        '/api/availability/:companyId/:tradeId',
        async request => {
          const { companyId } = await memberOfCompany(local, request);
          merge(`availability/${companyId}`, {
            tradeAvailable: true,
            reasons: [],
            ...read(`availability/${companyId}`),
            companyId,
            tradeId: Number(request.params.tradeId),
            lastFetchedAt: new Date(),
          });
        },
      ],
      [
        'GET',
        '/api/profile-description/:companyId/:tradeId',
        async request => {
          const { companyId } = await memberOfCompany(local, request);
          merge(`profile/${companyId}`, {
            profileDescription: '',
            ...read(`profile/${companyId}`),
            companyId,
            tradeId: Number(request.params.tradeId),
            profileDescriptionLastFetchedAt: new Date(),
          });
        },
      ],
      [
        'GET',
        '/api/company-categories/:companyId',
        async request => {
          const { companyId } = await memberOfCompany(local, request);
          const known = read(`companies/${companyId}`)?.categories as object | undefined;
          merge(`companies/${companyId}`, {
            categories: { primary: [], subCategories: [], ...known, lastFetchedAt: new Date() },
          });
        },
      ],
      [
        'GET',
        '/api/marketing-preferences',
        async request => {
          const { uid } = await memberByIdToken(local, request);
          const { marketing } = (read(`users/${uid}`)?.contactPreferences ?? {}) as {
            marketing?: object;
          };
          merge(`users/${uid}`, {
            contactPreferences: {
              marketing: {
                fromBrindlewick: NO_MARKETING,
                fromThirdParty: NO_MARKETING,
                ...marketing,
                lastFetchedAt: new Date(),
              },
            },
          });
        },
      ],
      [
        'POST',
        '/api/quotes-and-invoices/generate-pdf/:companyId/:quoteId/:type',
        async request => {
          const { companyId } = await memberOfCompany(local, request);
          const { quoteId, type } = request.params;
          const quote = read(`companies/${companyId}/quotes/${quoteId}`);
          if (!quote) throw new HttpError(404, 'There is no such quote');
          await makePdf(local, companyId, quote, type === '1');
        },
      ],
      [
        'POST',
        '/api/reviews/:reviewId/report',
        async request => {
          const { companyId } = await memberByIdToken(local, request);
          const path = `companies/${companyId}/reviews/${request.params.reviewId}`;
          if (!read(path)) throw new HttpError(404, 'There is no such review');
          const { type, message } = await request.json();
          if (type !== 'Reply') return void merge(path, { processingReport: true });
          if (!message) throw new HttpError(400, 'A reply needs a message');
          merge(path, { tradeReply: message, tradeReplyStatus: 'PENDING' });
        },
      ],
      [
        'GET',
        '/api/zuora/request/:companyId',
        async request => {
          const { companyId } = await memberOfCompany(local, request);
          return { invoices: invoicesOf(companyId) };
        },
      ],
      [
        'GET',
        '/api/zuora/request/:companyId/:invoiceId',
        async request => {
          const { companyId } = await memberOfCompany(local, request);
          const invoice = invoicesOf(companyId).find(({ id }) => id === request.params.invoiceId);
          if (!invoice) throw new HttpError(404, 'There is no such invoice');
          const pdf = await makeBillPdf(read(`company/${companyId}`) ?? {}, invoice);
          return new Reply(200, pdf, { 'Content-Type': 'application/pdf' });
        },
      ],
      [
        'POST',
        '/api/campaign/:companyId/:campaignId/send-complete-campaign-setup-email',
        async request => void (await memberOfCompany(local, request)),
      ],
      [
        'POST',
        '/api/campaign/:companyId/:campaignId/send-accreditations-needed-email',
        async request => void (await memberOfCompany(local, request)),
      ],
    ],
  };
}
