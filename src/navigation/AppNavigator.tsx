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
import { useIncomingLinks } from './linking/useIncomingLinks';
import { useNavigationLinks } from './links/navigationLinksContext';
import { UnauthenticatedStack } from './UnauthenticatedStack';
import { WaitingScreen } from './WaitingScreen';

const stacks = {
  [UserAccessType.Active]: ActiveStack,
  [UserAccessType.Pending]: PreRvmStack,
  [UserAccessType.Suspend]: UnauthenticatedStack,
};

/** Keeps the member's company records live. */
function CompanyRecords() {
  useCompany();
  return null;
}

/** What fills the screen: a stack for who is signed in, once that is known and the device online. */
export function AppNavigator() {
  const { isLoaded } = useUser();
  const { user } = useUserContext();
  const { isOnline } = useNetwork();
  const { linkingOptions, mainNavType, hasNavigationLoaded } = useNavigationLinks();
  const [attempt, setAttempt] = useState(0);
  useFetchDashboardApi();
  useAppStateEvent();

  const status = user?.vettingStatus ?? UserAccessType.Suspend;
  const isActive = status === UserAccessType.Active;
  const areScreensKnown = isLoaded && (!isActive || !!hasNavigationLoaded);
  const links = useIncomingLinks(
    areScreensKnown ? linkingOptions : undefined,
    status !== UserAccessType.Suspend,
  );
  const isWaiting = !areScreensKnown || links.isPending;
  const isOffline = isOnline === false;

  const isMemberHeldUp = isActive && (isWaiting || isOffline);
  useEffect(() => {
    if (isMemberHeldUp) prepareBrowserAddress();
  }, [isMemberHeldUp]);

  const tryAgain = () => {
    // With new keys the listeners and the time limits start afresh too.
    setAttempt(attempt + 1);
    void refreshSession();
  };

  function renderContent() {
    if (isWaiting) return <WaitingScreen key={attempt} onTryAgain={tryAgain} />;
    if (isOffline) return <NoNetwork />;
    const Stack = stacks[status];
    return (
      <AppContainer
        key={mainNavType}
        linking={linkingOptions}
        initialState={links.initialState}
        onReady={links.onDelivered}
      >
        <Stack />
      </AppContainer>
    );
  }

  return (
    <>
      <CompanyRecords key={`records-${attempt}`} />
      {renderContent()}
    </>
  );
}
