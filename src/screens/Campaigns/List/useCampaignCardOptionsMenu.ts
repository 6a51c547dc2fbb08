import { useNavigation } from '@react-navigation/native';
import { useSingleAction } from '@/components';
import { EDIT_CAMPAIGN_SCREEN, PAUSE_CAMPAIGN_SCREEN, type ScreenTarget } from '@/config';
import type { CampaignDocument } from '@/schemas';
import { EVENT_TYPE } from '@/services/telemetry';
import { showRequestFailure } from '../hooks/campaignOperations';
import { useCampaignDetails } from '../hooks/useCampaignDetails';
import { logClick } from '../parts/logClick';

/** What the entries of a card's menu do. Each of them closes the menu. */
export function useCampaignCardOptionsMenu(closeMenu: () => void) {
  const navigation = useNavigation();
  const { operations } = useCampaignDetails();

  const [send, isSending] = useSingleAction((event: string, request: () => Promise<unknown>) => {
    closeMenu();
    logClick(event);
    return request().catch(showRequestFailure);
  });

  const open = (event: string, ...target: ScreenTarget) => {
    closeMenu();
    logClick(event);
    navigation.navigate(...target);
  };

  return {
    isSending,
    onCancel: closeMenu,
    onEdit: ({ _documentId: campaignId }: CampaignDocument) =>
      open(EVENT_TYPE.CAMPAIGN_EDIT, EDIT_CAMPAIGN_SCREEN, { campaignId }),
    onPause: ({ _documentId: campaignId, category: { categoryId } }: CampaignDocument) =>
      open(EVENT_TYPE.CAMPAIGN_PAUSE, PAUSE_CAMPAIGN_SCREEN, { campaignId, categoryId }),
    onResume: ({ _documentId }: CampaignDocument) =>
      send(EVENT_TYPE.CAMPAIGN_RESUME, () => operations.toggleCampaignStatus(_documentId)),
    onRemove: ({ _documentId }: CampaignDocument) =>
      send(EVENT_TYPE.CAMPAIGN_REMOVE, () => operations.removeCampaign(_documentId)),
  };
}
