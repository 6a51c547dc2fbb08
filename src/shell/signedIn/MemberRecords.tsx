import { useEffect } from 'react';
import { useEarlyJobs } from '@/screens/Jobs';
import { useCompany } from '@/session';
import { useStoredShouldShowInsights } from '../routeRegistry/initialTab';
import { warmUp } from './warmUp';

/** Keeps the member's company records live, and prepares the first screen meanwhile. */
export function MemberRecords() {
  useCompany();
  useEarlyJobs(useStoredShouldShowInsights() === false);
  // A module that fails to load is loaded again, and reported, by the screen that needs it.
  useEffect(() => void warmUp().catch(() => {}), []);
  return null;
}
