import { useEffect, useState } from 'react';
import { useFetchDashboardApi } from '@/screens/Insights';
import { PreRvmStack } from '@/screens/Vetting';
import { useNetwork } from '@/services/connectivity';
import { refreshSession, UserAccessType, useCompany, useUser, useUserContext } from '@/session';
import { ActiveStack } from './ActiveStack';
import { AppContainer } from './AppContainer';
import { NoNetwork } from './connectivity/NoNetwork';
import { useAppStateEvent } from './connectivity/useAppStateEvent';
import { prepareBrowserAddress } from './linking/browserAddress';
import { useStartState } from './linking/useStartState';
import { useNavigationLinks } from './links/navigationLinksContext';
import { UnauthenticatedStack } from './UnauthenticatedStack';
import { WaitingScreen } from './WaitingScreen';

const stacks = {
  [UserAccessType.Active]: ActiveStack,
  [UserAccessType.Pending]: PreRvmStack,
  [UserAccessType.Suspend]: UnauthenticatedStack,
};

/** What fills the screen: a stack for who is signed in, once that is known and the device online. */
function Content({ onTryAgain }: { onTryAgain: () => void }) {
  const { isLoaded } = useUser();
  const { user } = useUserContext();
  const { isOnline } = useNetwork();
  const { linkingOptions, mainNavType, hasNavigationLoaded } = useNavigationLinks();

  const isActive = user?.vettingStatus === UserAccessType.Active;
  const isKnown = isLoaded && (!isActive || !!hasNavigationLoaded);
  const start = useStartState(isActive && isKnown, linkingOptions);
  const isWaiting = !isKnown || (isActive && !start.isKnown);
  const isOffline = !isWaiting && isOnline === false;

  useEffect(() => {
    if (isActive && (isWaiting || isOffline)) prepareBrowserAddress();
  }, [isActive, isWaiting, isOffline]);

  if (isWaiting) return <WaitingScreen onTryAgain={onTryAgain} />;
  if (isOffline) return <NoNetwork />;

  const Stack = stacks[user?.vettingStatus ?? UserAccessType.Suspend];
  return (
    <AppContainer
      key={mainNavType}
      linking={linkingOptions}
      initialState={isActive ? start.state : undefined}
      onReady={start.forget}
    >
      <Stack />
    </AppContainer>
  );
}

/** Keeps the member's company records live. */
function CompanyRecords() {
  useCompany();
  return null;
}

export function AppNavigator() {
  const [attempt, setAttempt] = useState(0);
  useFetchDashboardApi();
  useAppStateEvent();

  const tryAgain = () => {
    // Both keys are new, so the listeners and the time limits start afresh too.
    setAttempt(attempt + 1);
    void refreshSession();
  };

  return (
    <>
      <CompanyRecords key={`records-${attempt}`} />
      <Content key={`content-${attempt}`} onTryAgain={tryAgain} />
    </>
  );
}
