import { AuthRequest, type DiscoveryDocument, Prompt } from 'expo-auth-session';
import { config } from '@/config';
import { loadDiscovery } from './discovery';
import { REDIRECT_URI } from './redirectUri';
import { scopes } from './requestSettings';
import { requestTokens } from './requestTokens';
import type { Tokens } from './tokenStore';

export type SignInResult =
  | ({ type: 'success' } & Tokens)
  | { type: 'cancel' | 'dismiss' | 'locked' }
  | { type: 'error'; error: unknown };

/** Shows the identity server's page in a browser session and fetches the tokens for its code. */
export type SignInRequest = () => Promise<SignInResult>;

export async function createSignInRequest(): Promise<SignInRequest> {
  const { authorization_endpoint } = await loadDiscovery();
  const discovery: DiscoveryDocument = { authorizationEndpoint: authorization_endpoint };
  const request = new AuthRequest({
    clientId: config.identityServerClientId,
    redirectUri: REDIRECT_URI,
    scopes,
    prompt: Prompt.Login,
    usePKCE: true,
  });
  // Prepared now, because browsers open a window only right after a tap.
  await request.makeAuthUrlAsync(discovery);

  return async () => {
    const outcome = await request.promptAsync(discovery, {
      createTask: false,
      preferEphemeralSession: true,
    });
    switch (outcome.type) {
      case 'cancel':
      case 'dismiss':
      case 'locked':
        return { type: outcome.type };
      case 'error':
        return { type: 'error', error: outcome.error };
      case 'success':
        break;
      default:
        return { type: 'cancel' };
    }
    const { code } = outcome.params;
    if (!code || !request.codeVerifier) return { type: 'cancel' };
    const tokens = await requestTokens({
      grant_type: 'authorization_code',
      code,
      redirect_uri: REDIRECT_URI,
      code_verifier: request.codeVerifier,
      scope: scopes.join(' '),
    });
    return { type: 'success', ...tokens };
  };
}
