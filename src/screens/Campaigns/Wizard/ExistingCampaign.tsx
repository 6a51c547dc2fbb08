import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Loader } from '@/components';
import type { ScreenRoute } from '@/config';
import { useCategories, usePostcodeAreas } from '../hooks/library';
import { useCampaignDetails } from '../hooks/useCampaignDetails';
import { DataError } from '../parts/DataError';
import { toSelection } from '../rules/draft';
import { getCategoryName } from '../rules/typesOfWork';
import { CampaignDetails, type Opening } from './CampaignDetails';

/** Loads a campaign and opens the wizard on it, which then stays whatever a later read says. */
export function ExistingCampaign() {
  const { campaignId } = useRoute<ScreenRoute<'Edit campaign'>>().params;
  const { campaignDetails: campaign, hasError } = useCampaignDetails(campaignId);
  const library = useCategories({ fetchAll: true });
  const areas = usePostcodeAreas();
  const [opening, setOpening] = useState<Opening>();

  // A link to another campaign starts afresh.
  if (opening && opening.campaignId === campaignId) {
    return <CampaignDetails key={campaignId} isEditMode initialState={opening} />;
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
