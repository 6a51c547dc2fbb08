import { useUserContext } from '@/session';

export function useCompanyId(failure: string) {
  const { companyId } = useUserContext();
  if (!companyId) throw new Error(`${failure}, there was a problem retrieving the companyId.`);
  return companyId;
}
