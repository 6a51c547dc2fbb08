import { StreamProvider } from '@/screens/Inbox';
import { ConditionalBanner } from './globalBanners/ConditionalBanner';
import { MainNavGlobalPrompts } from './globalPrompts/MainNavGlobalPrompts';
import { MainNavigation } from './main/MainNavigation';
import { useFocusedRouteNames } from './useFocusedRouteNames';

/** What an active member sees. */
export function ActiveStack() {
  return (
    <StreamProvider>
      <ConditionalBanner currentRoutes={useFocusedRouteNames()}>
        <MainNavGlobalPrompts />
        <MainNavigation />
      </ConditionalBanner>
    </StreamProvider>
  );
}
