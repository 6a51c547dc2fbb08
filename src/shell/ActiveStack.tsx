import { StreamProvider } from '@/screens/Inbox';
import { ConditionalBanner } from './globalBanners/ConditionalBanner';
import { MainNavGlobalPrompts } from './globalPrompts/MainNavGlobalPrompts';
import { MainNavigation } from './main/MainNavigation';
import { useFocusedRouteName } from './useFocusedRouteName';

/** What an active member sees. */
export function ActiveStack() {
  return (
    <StreamProvider>
      <ConditionalBanner currentRoute={useFocusedRouteName()}>
        <MainNavGlobalPrompts />
        <MainNavigation />
      </ConditionalBanner>
    </StreamProvider>
  );
}
