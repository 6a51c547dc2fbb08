import {
  CAMPAIGN_SCREEN,
  EDIT_CAMPAIGN_SCREEN,
  MY_CAMPAIGNS_SCREEN,
  PAUSE_CAMPAIGN_SCREEN,
} from '@/config';
import type { RouteItem } from '@/navigation';
import { NotInThisVersion } from '@/screens/NotInThisVersion';

const component = NotInThisVersion;
const navGroup = 'my-campaigns';

export const campaignsRoutes: RouteItem[] = [
  { key: 'campaigns', name: MY_CAMPAIGNS_SCREEN, component, path: 'my-campaigns', navGroup },
  {
    key: 'campaign',
    name: CAMPAIGN_SCREEN,
    component,
    path: 'my-campaigns/campaign-details',
    navGroup,
  },
  {
    key: 'edit_campaign',
    name: EDIT_CAMPAIGN_SCREEN,
    component,
    path: 'my-campaigns/campaign-details/:campaignId',
    navGroup,
  },
  {
    key: 'pause_campaign',
    name: PAUSE_CAMPAIGN_SCREEN,
    component,
    path: 'my-campaigns/pause-campaign/:campaignId',
    navGroup,
  },
];
