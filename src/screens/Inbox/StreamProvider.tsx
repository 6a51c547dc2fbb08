import { useSetAtom } from 'jotai';
import { type PropsWithChildren, useEffect } from 'react';
import { streamManager } from '@/services/chat';
import { useAppStateEffect } from '@/services/connectivity';
import { useCompanyContext, useUserContext } from '@/session';
import { activeChannelAtom, useIsChatUser } from '@/state';

/** Connects the company to the chat for as long as its screens are open. */
export function StreamProvider({ children }: PropsWithChildren) {
  useStreamUserConnection();
  return children;
}

function useStreamUserConnection() {
  const { companyId } = useUserContext();
  const { company, companyV2 } = useCompanyContext();
  const isChatUser = useIsChatUser();
  const setActiveChannel = useSetAtom(activeChannelAtom);

  // Does nothing while connected, so each change of the records tries a failed connection again.
  useEffect(() => {
    if (!isChatUser || !companyId || !company || !companyV2) return;
    streamManager.connect({
      id: String(companyId),
      // A name that can't be read must not empty the one that homeowners see.
      name: company.name || undefined,
      image: companyV2.details?.logo?.url,
    });
  }, [isChatUser, companyId, company, companyV2]);

  useAppStateEffect(streamManager.retry, undefined, { disableOnInitialRender: true });

  useEffect(
    () => () => {
      // A channel can't be used after its client has disconnected.
      setActiveChannel(null);
      streamManager.disconnect();
    },
    [setActiveChannel],
  );
}
