import { memberByIdToken } from '../bearers';
import type { Service } from '../http';
import type { Local } from '../local';

export const createCommunications = (local: Local): Service => ({
  name: 'communications',
  path: '/communications',
  routes: [
    [
      'GET',
      '/api/trade/user/get-external-id',
      async request => {
        const { companyId } = await memberByIdToken(local, request);
        return { external_id: `trade-${companyId}` };
      },
    ],
  ],
});
