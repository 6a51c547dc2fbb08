import { useQueryClient } from '@tanstack/react-query';
import { useCompanyContext, useCompanyId } from '@/session';
import { createCampaignOperations } from './campaignOperations';
import { useCampaignsFirestoreDoc } from './campaignsProject';

/** The operations on campaigns and, given an id, that campaign, live. */
export function useCampaignDetails(campaignId?: string) {
  const companyId = useCompanyId('useCampaignDetails must be used within a user context');
  const companyName = useCompanyContext().company?.name ?? '';
  const queryClient = useQueryClient();
  const [campaignDetails, isLoading] = useCampaignsFirestoreDoc(companyId, campaignId);

  return {
    campaignDetails,
    /** No id, no such campaign, or a failed read. */
    hasError: !campaignId || (!isLoading && !campaignDetails),
    operations: createCampaignOperations(companyId, companyName, queryClient),
  };
}
