/*
 * Reads the company's secure contacts and hands them on with loading and error state.
 */
import { useQuery } from '@tanstack/react-query';
import { secureContactApi } from '@/api';
import { useCompanyId } from '@/session';

export function useSecureContactList() {
  const companyId = useCompanyId('useSecureContactList: companyId is undefined');

  // The company id in the key keeps one company's cached contacts apart from another's.
  const { data, isLoading, isError, refetch } = useQuery({
    queryKey: ['query-key-secure-contact-list', companyId],
    queryFn: async () => (await secureContactApi.getSecureContacts(String(companyId))).data,
  });

  // After a failed refetch the earlier data remains, and isError alone would hide it.
  return {
    secureContactList: data,
    isLoadingSecureContactList: isLoading,
    isSecureContactListError: isError && !data,
    reload: refetch,
  };
}
