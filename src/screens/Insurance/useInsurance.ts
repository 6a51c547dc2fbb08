/*
 * Picks the insurance record out of the company context, or undefined when a step is absent.
 */
import { useCompanyContext } from '@/session';

export const useInsurance = () => ({ insuranceData: useCompanyContext().companyV2?.details?.pli });
