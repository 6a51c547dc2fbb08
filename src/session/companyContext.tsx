import { createContext, type PropsWithChildren, useContext, useEffect, useState } from 'react';
import type { Company, CompanyV2 } from '@/schemas';
import { FirestoreCollection, useFirestoreDocument } from '@/services/firestore';
import { UserAccessType } from '@/services/identity';
import { useUserContext } from './userContext';

interface CompanyContextValue {
  company?: Company;
  companyV2?: CompanyV2;
  setCompany: (company?: Company) => void;
  setCompanyV2: (company?: CompanyV2) => void;
}

export const CompanyContext = createContext<CompanyContextValue>({
  setCompany() {},
  setCompanyV2() {},
});

export function CompanyContextProvider({ children }: PropsWithChildren) {
  const [company, setCompany] = useState<Company>();
  const [companyV2, setCompanyV2] = useState<CompanyV2>();
  return (
    <CompanyContext value={{ company, companyV2, setCompany, setCompanyV2 }}>
      {children}
    </CompanyContext>
  );
}

/** Keeps the active member's two company records live in the context. Runs once, in the root navigator. */
export function useCompany() {
  const { user, companyId } = useUserContext();
  const { setCompany, setCompanyV2 } = useContext(CompanyContext);
  const isListening = !!companyId && user?.vettingStatus === UserAccessType.Active;
  const document = { doc: companyId?.toString(), enabled: isListening };

  const [company] = useFirestoreDocument<Company>({
    collection: FirestoreCollection.Company,
    ...document,
  });
  const [companyV2] = useFirestoreDocument<CompanyV2>({
    collection: FirestoreCollection.Companies,
    ...document,
  });

  useEffect(
    () => setCompany(isListening ? company : undefined),
    [company, isListening, setCompany],
  );
  useEffect(
    () => setCompanyV2(isListening ? companyV2 : undefined),
    [companyV2, isListening, setCompanyV2],
  );
}

export function useCompanyContext() {
  const { company, companyV2 } = useContext(CompanyContext);
  return { company, companyV2 };
}
