import { useHasLasted } from '@/components';

/** The back end may take a request for a record and deliver nothing: no screen waits for ever. */
export const useIsOverdue = (isMissing: boolean) => useHasLasted(isMissing, 15_000);
