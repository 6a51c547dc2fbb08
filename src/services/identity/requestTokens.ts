import { z } from 'zod';
import { config } from '@/config';
import { sendRequest } from '@/services/http';
import { loadDiscovery } from './discovery';
import type { Tokens } from './tokenStore';

const TokenResponseSchema = z.object({
  access_token: z.string().min(1),
  refresh_token: z.string().nullish(),
});

/** Sends a form to the identity server as this app. */
export const postForm = (url: string, fields: Record<string, string>) =>
  sendRequest({
    method: 'POST',
    url,
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    body: Object.entries({ client_id: config.identityServerClientId, ...fields })
      .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
      .join('&'),
  });

export async function requestTokens(grant: Record<string, string>): Promise<Tokens> {
  const { token_endpoint } = await loadDiscovery();
  const { access_token, refresh_token } = TokenResponseSchema.parse(
    (await postForm(token_endpoint, grant)).data,
  );
  return { accessToken: access_token, refreshToken: refresh_token || undefined };
}
