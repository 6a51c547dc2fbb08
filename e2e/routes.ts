// What the walks through every route share: one in the Android bundle, one in the browser.
import { createRequire } from 'node:module';
import type { RouteItem } from '../src/navigation/routeItem';
import { controlDesk } from './member';

// To Node.js the app's own files are CommonJS.
const { featureFlags } = createRequire(import.meta.url)(
  '../src/services/remoteConfig/featureFlags.ts',
);

/** Between them they have every route: the first chats, the second pays per lead. */
const [SAM, MARCUS] = ['sam@hartleyplumbing.example', 'marcus@bellroofing.example'] as const;
export const MEMBERS = [SAM, MARCUS] as const;

type Samples = Record<string, object[]>;

const SHARED_SAMPLES: Samples = {
  jobs_board_details: [{ id: '8100000' }, { id: '8100004' }, { id: '8100030' }],
};

/** Each member's seeded records to open, by the route's key. */
const SAMPLES: Record<(typeof MEMBERS)[number], Samples> = {
  [SAM]: {
    ...SHARED_SAMPLES,
    reviewer_details: [{ reviewId: 'review-2' }],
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
  },
  [MARCUS]: {
    ...SHARED_SAMPLES,
    edit_campaign: [{ campaignId: 'roofing' }, { campaignId: 'roofing', page: 'budget' }],
    pause_campaign: [{ campaignId: 'roofing' }],
  },
};

interface Visit {
  params: object;
  /** It must end on the screen's content; with ids that name nothing it can't. */
  hasData: boolean;
}

/** How to open a route as that member, one visit each. */
export function visitsOf(
  { key, path, paths }: Pick<RouteItem, 'key' | 'path' | 'paths'>,
  member: (typeof MEMBERS)[number],
): Visit[] {
  const withData = (params: object) => ({ params, hasData: true });
  if (paths) return Object.keys(paths).map(screen => withData({ screen }));
  const unknownIds = [...path.matchAll(/:(\w+)/g)].map(([, id]) => [id, 'x']);
  return [
    { params: Object.fromEntries(unknownIds), hasData: unknownIds.length === 0 },
    ...(SAMPLES[member][key] ?? []).map(withData),
  ];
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
