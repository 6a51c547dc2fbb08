import { Overlay } from '@bwk/kit/overlay';
import { useSharedValue } from 'react-native-reanimated';
import { tradesApi } from '@/api';
import { CompaniesSchema, CompanySchema, LeadSchema } from '@/schemas';
import { preloadJobs } from '@/screens/Jobs';
import { getAuthForApp, getFirestoreForApp } from '@/services/firebase';
import { BottomTabNavigation } from '../main/BottomTabNavigation';
import { MobileNavigation } from '../main/MobileNavigation';

/** Naming a module runs it. Only what the first rows need, in the order in which they need it. */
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
