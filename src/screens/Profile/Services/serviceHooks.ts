import { useQuery } from '@tanstack/react-query';
import { changeReadable, type Service, ServicesSchema } from '@/schemas';
import {
  companyDocument,
  getCollectionWithSchema,
  serviceDocument,
  updateConfirmed,
} from '@/services/firestore';
import { useCompanyContext, useCompanyId } from '@/session';
import { byName } from '../byName';

async function getServicesLibrary() {
  const result = await getCollectionWithSchema(serviceDocument());
  return [...result.data()].sort(byName);
}

/** Every service that a business can offer, by name. Empty until it has been read. */
export function useServicesLibrary() {
  const { data, isError, refetch } = useQuery({
    queryKey: ['servicesLibrary'],
    queryFn: getServicesLibrary,
  });
  return { library: data ?? [], hasFailed: isError && !data, refetch };
}

export function useCompanyServices() {
  const companyId = useCompanyId(
    'Unable to retrieve profile information, there was a problem retrieving the companyId',
  );
  const { companyV2 } = useCompanyContext();
  if (!companyV2) {
    throw new Error(
      'Unable to retrieve profile information, there was a problem retrieving the company data',
    );
  }

  /** `change` makes the new list from the one that is stored now. */
  const updateCompanyServices = (change: (stored: Service[]) => Service[]) =>
    updateConfirmed({
      ...companyDocument(companyId),
      document: company => ({
        services: changeReadable(ServicesSchema, 'id', company?.services, change),
      }),
    });
  return [companyV2.services, updateCompanyServices] as const;
}
