import { useQuery } from '@tanstack/react-query';
import { secureContactApi } from '@/api';
import { useUserContext } from '@/session';

export function useSecureContactList() {
  const { companyId } = useUserContext();
  if (!companyId) throw new Error('useSecureContactList: companyId is undefined');

  const { data, isLoading, isError, refetch } = useQuery({
    queryKey: ['query-key-secure-contact-list', companyId],
    queryFn: async () => (await secureContactApi.getSecureContacts(String(companyId))).data,
  });

  return {
    secureContactList: data,
    isLoadingSecureContactList: isLoading,
    isSecureContactListError: isError && !data,
    reload: refetch,
  };
}
