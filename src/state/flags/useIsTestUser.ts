import { useUserContext } from '@/session';
import { useRemoteConfigString } from '../remoteConfig/useRemoteConfigValue';
import { isListed } from './idList';

export function useIsTestUser(): boolean {
  const { user, companyId } = useUserContext();
  const testCompanies = useRemoteConfigString('test_companies');
  const testUsers = useRemoteConfigString('test_users');
  return isListed(testCompanies, companyId) || isListed(testUsers, user?.uid);
}
