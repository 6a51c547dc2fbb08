// What the walks through every route share: one in the Android bundle, one in the browser.
import { createRequire } from 'node:module';
import type { RouteItem } from '../src/navigation/routeItem';
import { controlDesk } from './member';

// To Node.js the app's own files are CommonJS.
const { featureFlags } = createRequire(import.meta.url)(
  '../src/services/remoteConfig/featureFlags.ts',
);

/** Between them they have every route: the first chats, the second pays per lead. */
export const MEMBERS = ['sam@hartleyplumbing.example', 'marcus@bellroofing.example'];

/** Seeded records to open, by the route's key. Any other route gets ids that name nothing. */
const SAMPLES: Record<string, object[]> = {
  reviewer_details: [{ reviewId: 'review-2' }],
  jobs_board_details: [{ id: '8100000' }, { id: '8100004' }, { id: '8100030' }],
  edit_campaign: [{ campaignId: 'roofing' }, { campaignId: 'roofing', page: 'budget' }],
  pause_campaign: [{ campaignId: 'roofing' }],
  quote_existing: [{ quoteId: 'quote-wet-room' }],
  quote_lead: [{ jobId: '7300971' }],
  saved_quote: [{ quoteId: 'quote-underfloor' }],
  saved_invoice: [{ invoiceId: 'quote-radiator' }],
  // A quote's invoice and a billing invoice share this key.
  invoice_details: [{ quoteId: 'quote-wet-room', invoiceId: 'invoice-12' }],
  'accreditations-single': [{ id: '1' }, { id: '3' }, { id: '7' }],
  job_details: [{ id: '7300971' }, { id: '7300996' }],
  photos_album: [{ albumId: 'album-bathrooms' }, { albumId: 'album-repairs' }],
  photos_album_edit: [{ albumId: 'album-bathrooms' }],
};

const UNKNOWN_ID = 'x';

/** Whether such a visit must end on a screen's content. */
export const hasSeededData = (params: object) => !Object.values(params).includes(UNKNOWN_ID);

/** The parameters with which to open a route, one visit each. */
export function visitsOf({
  key,
  path,
  paths,
}: Pick<RouteItem, 'key' | 'path' | 'paths'>): object[] {
  if (paths) return Object.keys(paths).map(screen => ({ screen }));
  const ids = [...path.matchAll(/:(\w+)/g)].map(([, id]) => [id, UNKNOWN_ID]);
  return [Object.fromEntries(ids), ...(SAMPLES[key] ?? [])];
}

/** Remote values with every flag on. */
export async function everythingOn(): Promise<Record<string, string>> {
  const { accounts } = await controlDesk<{ accounts: { email: string; companyId: number }[] }>(
    'GET',
    '',
  );
  const tester = `${accounts.find(({ email }) => email === MEMBERS[0])!.companyId}`;
  return {
    ...Object.fromEntries(Object.keys(featureFlags).map(key => [key, 'true'])),
    chat_test_companies: tester,
    test_companies: tester,
  };
}
