import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Loader } from '@/components';
import type { ScreenRoute } from '@/config';
import { useCategories, usePostcodeAreas } from '../hooks/library';
import { useCampaignDetails } from '../hooks/useCampaignDetails';
import { DataError } from '../parts/DataError';
import { type Opening, toSelection } from '../rules/draft';
import { getCategoryName } from '../rules/typesOfWork';
import { CampaignDetails } from './CampaignDetails';

/** Loads a campaign for the wizard, which then stays open even if a later read fails. */
export function ExistingCampaign() {
  const { campaignId } = useRoute<ScreenRoute<'Edit campaign'>>().params;
  const { campaignDetails: campaign, hasError } = useCampaignDetails(campaignId);
  const library = useCategories({ fetchAll: true });
  const areas = usePostcodeAreas();
  const [opening, setOpening] = useState<Opening>();

  // A link can name another campaign while this one is open.
  if (opening && opening.campaignId === campaignId) {
    return <CampaignDetails key={campaignId} initialState={opening} />;
  }
  if (hasError || library.hasError || areas.hasError) {
    return <DataError testID="existing-campaign-details-error-message" />;
  }
  if (!campaign || library.isLoading || areas.isLoading) return <Loader />;

  setOpening({
    campaignId,
    wasActive: !!campaign.isActive,
    ...toSelection(campaign, areas.postcodeAreas, getCategoryName(library.categories, campaign)),
  });
  return null;
}
