import {
  CAMPAIGN_SCREEN,
  EDIT_CAMPAIGN_SCREEN,
  MY_CAMPAIGNS_SCREEN,
  PAUSE_CAMPAIGN_SCREEN,
} from '@/config';
import type { RouteItem } from '@/navigation';
import { lazyScreen } from '@/navigation';

const navGroup = 'my-campaigns';

export const campaignsRoutes: RouteItem[] = [
  {
    key: 'campaigns',
    name: MY_CAMPAIGNS_SCREEN,
    component: lazyScreen(async () => (await import('./List/Campaigns')).Campaigns),
    path: 'my-campaigns',
    navGroup,
  },
  {
    key: 'campaign',
    name: CAMPAIGN_SCREEN,
    component: lazyScreen(async () => (await import('./Wizard/CampaignDetails')).CampaignDetails),
    path: 'my-campaigns/campaign-details',
    navGroup,
  },
  {
    key: 'edit_campaign',
    name: EDIT_CAMPAIGN_SCREEN,
    component: lazyScreen(async () => (await import('./Wizard/ExistingCampaign')).ExistingCampaign),
    path: 'my-campaigns/campaign-details/:campaignId',
    navGroup,
  },
  {
    key: 'pause_campaign',
    name: PAUSE_CAMPAIGN_SCREEN,
    component: lazyScreen(async () => (await import('./PauseCampaign')).PauseCampaign),
    path: 'my-campaigns/pause-campaign/:campaignId',
    navGroup,
  },
];
