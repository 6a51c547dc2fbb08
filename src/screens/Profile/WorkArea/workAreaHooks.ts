import { useQuery, useQueryClient } from '@tanstack/react-query';
import { memberDataApi, privateApi } from '@/api';
import { LEGACY_COMPANY_API_QUERY_KEY } from '@/config';
import { useCompanyId } from '@/session';

export function useCompanyWorkRadius() {
  const companyId = useCompanyId('useCompanyWorkRadius has no companyId');
  const { data, isError } = useQuery({
    queryKey: ['query-key-member-data-work-radius', companyId],
    queryFn: async () => (await memberDataApi.getWorkRadius(companyId)).data,
  });
  return { workRadiusData: data, hasFailed: isError && !data };
}

/** The company as the older member system knows it, which keeps the text of the work locations. */
export function useLegacyCompanyWorkArea() {
  const companyId = useCompanyId('useLegacyCompanyWorkArea has no companyId');
  const queryClient = useQueryClient();
  const queryKey = [LEGACY_COMPANY_API_QUERY_KEY, companyId];
  const fetchCompany = async () => (await privateApi.fetchCompanyById(companyId)).data;
  const { data, isError, isFetching, refetch } = useQuery({ queryKey, queryFn: fetchCompany });
  const company = data?.data;

  async function updateCompanyWorkArea({ workLocations }: { workLocations: string }) {
    // The request sets the radius too, which others change: it carries the one that is stored now.
    const { data: stored } = await fetchCompany();
    await privateApi
      .updateCompanyWorkLocations({ companyId, workLocations, workRadius: stored.workDistance })
      // Also after a failure: the request may have arrived.
      .finally(() => void queryClient.invalidateQueries({ queryKey }));
  }

  return { company, isErrorCompanyData: isError && !isFetching, refetch, updateCompanyWorkArea };
}
