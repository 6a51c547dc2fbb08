import { useInfiniteQuery } from '@tanstack/react-query';
import { showFailureToast } from '@/components';
import { createQueue } from '@/services/queue';
import { useCompanyId } from '@/session';
import { USE_CAMPAIGNS_QUERY_KEY, useCampaignsSignIn } from './campaignsProject';
import { type CampaignPageCursor, fetchCampaigns, type ListedCampaign } from './fetchCampaigns';
import { useReadEachMonth } from './useReadEachMonth';

const FIRST_PAGE: CampaignPageCursor = {};
const NO_CAMPAIGNS: ListedCampaign[] = [];

// Firestore answers equal reads at the same time with one result: a list that is refreshed after a
// change, while it still loads, would lack the change.
const inTurn = createQueue();

/** A campaign whose section changes between two reads is on both pages. */
function joinPages({ pages }: { pages: { data: ListedCampaign[] }[] }) {
  const campaigns = pages.flatMap(({ data }) => data);
  return [...new Map(campaigns.map(campaign => [campaign._documentId, campaign])).values()];
}

/** The company's campaigns, page by page: pending, paused, active, then those removed this month. */
export function useCampaigns(limit = 10) {
  const companyId = useCompanyId('useCampaigns must be used within a user context');
  const { isAuthenticated, authError } = useCampaignsSignIn();

  const {
    data,
    dataUpdatedAt,
    isPending,
    error,
    isRefetching,
    hasNextPage,
    isFetchingNextPage,
    isFetchNextPageError,
    fetchNextPage,
    refetch,
  } = useInfiniteQuery({
    queryKey: [USE_CAMPAIGNS_QUERY_KEY, companyId, limit],
    queryFn: ({ pageParam }) => inTurn(() => fetchCampaigns({ companyId, limit, ...pageParam })),
    initialPageParam: FIRST_PAGE,
    getNextPageParam: page => (page.hasNextPage ? page.end : undefined),
    select: joinPages,
    enabled: isAuthenticated,
  });
  useReadEachMonth(dataUpdatedAt, refetch);

  return {
    campaigns: data ?? NO_CAMPAIGNS,
    isLoading: isPending,
    // The list stays when a later read fails.
    error: data ? null : (authError ?? error),
    nextPage: isFetchingNextPage ? 'loading' : isFetchNextPageError ? 'failed' : 'none',
    fetchNextPage: () => {
      if (hasNextPage) void fetchNextPage({ cancelRefetch: false });
    },
    onRefresh: () => void refetch().then(({ isError }) => isError && showFailureToast()),
    isRefreshing: isRefetching,
  } as const;
}
