import { PROJECTS } from '../addresses';
import { createCustomToken } from '../auth/server';
import { memberByIdToken } from '../bearers';
import type { Service } from '../http';
import type { Local } from '../local';

export const createCampaigns = (local: Local): Service => ({
  name: 'campaigns',
  path: '/campaigns',
  routes: [
    [
      'POST',
      '/v1/auth/tradeApp',
      async request => {
        const { uid, companyId } = await memberByIdToken(local, request);
        const claims = { 'bwk.org': { [companyId]: 'active' } };
        return createCustomToken(PROJECTS.campaigns, uid, claims);
      },
    ],
  ],
});
