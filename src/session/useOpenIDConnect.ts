import { useEffect, useState } from 'react';
import { createSignInRequest, type SignInRequest, type SignInResult } from '@/services/identity';
import { session } from './session';
import { storeNewTokens } from './tokenOwner';

const RETRY_INTERVAL = 5_000;

/** Prepares the sign-in at the identity server; `isAuthInitialised` says when it can start. */
export function useOpenIDConnect() {
  const [request, setRequest] = useState<{ start: SignInRequest }>();

  useEffect(() => {
    if (request) return;
    let isWanted = true;
    let timer: ReturnType<typeof setTimeout>;
    const prepare = () =>
      createSignInRequest().then(
        start => isWanted && setRequest({ start }),
        () => {
          if (isWanted) timer = setTimeout(prepare, RETRY_INTERVAL);
        },
      );
    prepare();
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [request]);

  const openSignIn = async (): Promise<SignInResult> => {
    if (!request) throw new Error('Auth request is undefined');
    const result = await request.start().finally(() => setRequest(undefined));
    // A sign-out that still runs would take the new tokens with it.
    if (result.type === 'success') await session.whenSettled(() => storeNewTokens(result));
    return result;
  };

  return { openSignIn, isAuthInitialised: !!request };
}
