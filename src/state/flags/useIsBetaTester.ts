import type { RemoteStringKey } from '@/services/remoteConfig';
import { useUserContext } from '@/session';
import { useRemoteConfigString } from '../remoteConfig/useRemoteConfigValue';
import { isListed } from './idList';

/** Whether the member's company is in the pool, a remote list of company ids. */
export function useIsBetaTester(poolName: RemoteStringKey): boolean {
  const { companyId } = useUserContext();
  return isListed(useRemoteConfigString(poolName), companyId);
}
