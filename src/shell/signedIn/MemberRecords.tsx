import { useEffect } from 'react';
import { useCompany, useUserContext } from '@/session';
import { askForFirstRecords } from './firstRecords';
import { warmUp } from './warmUp';

const ignore = () => {};

/** Keeps the member's company records live, and prepares the first screen meanwhile. */
export function MemberRecords() {
  const { companyId } = useUserContext();
  useCompany();
  // For a log-in: a start has asked already, and Firestore doesn't ask for the same records twice.
  useEffect(() => {
    if (companyId) askForFirstRecords().catch(ignore);
  }, [companyId]);
  // A module that fails to load is loaded again, and reported, by the screen that needs it.
  useEffect(() => void warmUp().catch(ignore), []);
  return null;
}
