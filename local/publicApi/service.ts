/*
 * Exchanges the identity token of a member for a chat token made out to the member's company.
 */
import { memberByIdToken } from '../bearers';
import { createChatToken } from '../chat/tokens';
import type { Service } from '../http';
import type { Local } from '../local';

export const createPublicApi = (local: Local): Service => ({
  name: 'public-api',
  path: '/public-api',
  routes: [
    [
      'POST',
      '/v1/trade-app/trade/chat/token',
      async request => {
        const { companyId } = await memberByIdToken(local, request);
        // The token is tied to the company, so accounts of one company chat as one.
        return { accessToken: createChatToken(String(companyId)) };
      },
    ],
  ],
});
