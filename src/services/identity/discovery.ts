import { z } from 'zod';
import { config } from '@/config';
import { sendRequest } from '@/services/http';

const DiscoverySchema = z.object({
  authorization_endpoint: z.string(),
  token_endpoint: z.string(),
  revocation_endpoint: z.string(),
});

export type Discovery = z.infer<typeof DiscoverySchema>;

async function fetchDiscovery(): Promise<Discovery> {
  const url = `${config.identityServerBaseUrl}/.well-known/openid-configuration`;
  return DiscoverySchema.parse((await sendRequest({ method: 'GET', url })).data);
}

let loading: Promise<Discovery> | undefined;

/** The addresses of the identity server, asked for once; a failed load is tried again by the next caller. */
export function loadDiscovery(): Promise<Discovery> {
  loading ??= fetchDiscovery().catch(error => {
    loading = undefined;
    throw error;
  });
  return loading;
}
