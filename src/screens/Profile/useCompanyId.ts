import { useUserContext } from '@/session';

/** The profile is only shown to a member with a company, so a missing one is a fault. */
export function useCompanyId(faultMessage: string) {
  const { companyId } = useUserContext();
  if (!companyId) throw new Error(faultMessage);
  return companyId;
}
