import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Loader } from '@/components';
import { useCategories, usePostcodeAreas } from '../hooks/library';
import { useCampaignDetails } from '../hooks/useCampaignDetails';
import { DataError } from '../parts/DataError';
import type { Selection } from '../rules/draft';
import { getCategoryName, getSubCategoryIdsFromCampaign } from '../rules/typesOfWork';
import { transformGeographiesDatabaseTypeToWorkAreaReducerState } from '../rules/workAreas';
import { CampaignDetails } from './CampaignDetails';

/** Loads a campaign and opens the wizard on it, which then stays whatever a later read says. */
export function ExistingCampaign() {
  const campaignId = (useRoute().params as { campaignId?: string } | undefined)?.campaignId;
  const { campaignDetails: campaign, hasError } = useCampaignDetails(campaignId);
  const library = useCategories({ fetchAll: true });
  const areas = usePostcodeAreas();
  const [opening, setOpening] = useState<Selection & { campaignId?: string }>();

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
    selectedCategoryId: campaign.category.categoryId,
    selectedCategoryName: getCategoryName(library.categories, campaign),
    selectedSubCategoriesIds: getSubCategoryIdsFromCampaign(campaign),
    isPrimaryCategorySearchable: campaign.category.isSearchable,
    selectedWorkAreas: transformGeographiesDatabaseTypeToWorkAreaReducerState(
      campaign.geographies ?? [],
      areas.postcodeAreas,
    ),
  });
  return null;
}
