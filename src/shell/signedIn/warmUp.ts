import { Overlay } from '@bwk/kit/overlay';
import { useSharedValue } from 'react-native-reanimated';
import { tradesApi } from '@/api';
import { CompaniesSchema, CompanySchema, LeadSchema } from '@/schemas';
import { preloadJobs } from '@/screens/Jobs';
import { getAuthForApp, getFirestoreForApp } from '@/services/firebase';
import { BottomTabNavigation } from '../main/BottomTabNavigation';
import { MobileNavigation } from '../main/MobileNavigation';

/** A module runs when it is first named. In the order of need, and only what the first rows need. */
const steps: (() => unknown)[] = [
  () => tradesApi,
  () => getAuthForApp(),
  () => getFirestoreForApp(),
  () => [CompanySchema, CompaniesSchema],
  () => useSharedValue,
  () => [Overlay, MobileNavigation, BottomTabNavigation],
  () => preloadJobs(),
  () => LeadSchema,
];

/** Runs code ahead of time while the sign-in waits for the network, giving way after each step. */
export async function warmUp() {
  for (const step of steps) {
    await new Promise(resolve => setTimeout(resolve));
    await step();
  }
}
