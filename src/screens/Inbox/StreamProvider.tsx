import { type PropsWithChildren, useEffect } from 'react';
import { streamManager } from '@/services/chat';
import { useCompanyContext, useUserContext } from '@/session';
import { useIsChatUser } from './useIsChatUser';

/** Connects the company to the chat for as long as its screens are open. */
export function StreamProvider({ children }: PropsWithChildren) {
  useStreamUserConnection();
  return children;
}

function useStreamUserConnection() {
  const { companyId } = useUserContext();
  const { company, companyV2 } = useCompanyContext();
  const isChatUser = useIsChatUser();

  const isReady = isChatUser && !!companyId && !!company && !!companyV2;
  const name = company?.name;
  const image = companyV2?.details?.logo?.url;

  useEffect(() => {
    if (isReady) streamManager.connect({ id: String(companyId), name, image });
  }, [isReady, companyId, name, image]);

  useEffect(() => () => void streamManager.disconnect(), []);
}
