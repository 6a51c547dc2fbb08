import { useRoute } from '@react-navigation/native';
import { Loader } from '@/components';
import { useCategories, usePostcodeAreas } from '../hooks/library';
import { useCampaignDetails } from '../hooks/useCampaignDetails';
import { DataError } from '../parts/DataError';
import { getCategoryName, getSubCategoryIdsFromCampaign } from '../rules/typesOfWork';
import { transformGeographiesDatabaseTypeToWorkAreaReducerState } from '../rules/workAreas';
import { CampaignDetails } from './CampaignDetails';

/** Loads a campaign and opens the wizard on it. */
export function ExistingCampaign() {
  const campaignId = (useRoute().params as { campaignId?: string } | undefined)?.campaignId;
  const { campaignDetails: campaign, hasError } = useCampaignDetails(campaignId);
  const library = useCategories({ fetchAll: true });
  const areas = usePostcodeAreas();

  if (hasError || library.hasError || areas.hasError) {
    return <DataError testID="existing-campaign-details-error-message" />;
  }
  if (!campaign || library.isLoading || areas.isLoading) return <Loader />;

  return (
    <CampaignDetails
      // A link to another campaign starts afresh.
      key={campaignId}
      isEditMode
      initialState={{
        campaignId,
        selectedCategoryId: campaign.category.categoryId,
        selectedCategoryName: getCategoryName(library.categories, campaign),
        selectedSubCategoriesIds: getSubCategoryIdsFromCampaign(campaign),
        isPrimaryCategorySearchable: campaign.category.isSearchable,
        selectedWorkAreas: transformGeographiesDatabaseTypeToWorkAreaReducerState(
          campaign.geographies ?? [],
          areas.postcodeAreas,
        ),
      }}
    />
  );
}
