import { useQuery } from '@tanstack/react-query';
import type { Service } from '@/schemas';
import {
  FirestoreCollection,
  getCollectionWithSchema,
  updateConfirmed,
} from '@/services/firestore';
import { useCompanyContext, useCompanyId } from '@/session';
import { byName } from '../byName';

async function getServicesLibrary() {
  const result = await getCollectionWithSchema<Service>({
    collection: FirestoreCollection.Services,
  });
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

  const updateCompanyServices = (services: Service[]) =>
    updateConfirmed({
      collection: FirestoreCollection.Companies,
      doc: `${companyId}`,
      document: { services },
    });
  return [companyV2.services, updateCompanyServices] as const;
}
